using Zephra.Assets;
using Zephra.Net;

namespace Zephra.Startup;

/// <summary>Finds the address of the asset service and loads its catalogue.</summary>
public sealed class SetupAssetManagerStep() : BootstrapStepBase(nameof(SetupAssetManagerStep))
{
    protected override async Task RunInternal(CancellationToken token)
    {
        // Added before the first await, because other steps collect the data models that have to be loaded.
        var discovery = new DiscoveryDataModel(new DiscoveryService());
        DataModels.Instance.Add(discovery);
        try
        {
            await discovery.LoadFromService(new LocalDiscoveryService(), token);
            var assets = AssetManagerFactory.CreateDefault();
            Managers.AssetManager = assets;
            ServiceLocator.GetInstance<IInjector>().Register<IAssetManager>(assets);
            await assets.InitializeAsync(GameConfig.Instance.AssetManager!, token);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Error("Critical error during bootstrap: " + e);
            throw;
        }
    }
}
