using Zephra.Account;
using Zephra.Assets;
using Zephra.Avatars;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Shops;

namespace Zephra.Startup;

/// <summary>Loads the data that the framework keeps about players on this machine, and finds the addresses of the backend's services.</summary>
public sealed class SetupDataModelsStep() : LoadableCollectionStep(nameof(SetupDataModelsStep))
{
    protected override async Task RunInternal(CancellationToken token)
    {
        AddModels();
        foreach (var model in DataModels.Instance.GetValues())
            Append(model);

        // The models read passwords and tokens from the system's credential store, which may take a while to open.
        await Task.WhenAll(CountryModel.SetDefaultCountryModel(token), Credentials.Instance.Opened);
        token.ThrowIfCancellationRequested();
        DataModels.Get<UserSession>();
        if (!DataModels.TryGet<DiscoveryDataModel>(out _))
            DataModels.Instance.Add(new DiscoveryDataModel(new DiscoveryService()));
        await base.RunInternal(token);
    }

    internal static void AddModels()
    {
        var models = DataModels.Instance;
        models.Add(new LoginHistoryDataModel());
        models.Add(new LookDataModel());
        models.Add(new Wallet());
        models.Add(new GamesMetadata());
        models.Add(new Experience());
    }
}
