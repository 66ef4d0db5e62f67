/*
 * Fills DataModels, hands each model in it to the collection of the base class and then lets that
 * class execute.
 */
using Zephra.Account;
using Zephra.Assets;
using Zephra.Net;

namespace Zephra.Startup;

/// <summary>Adds and loads all data models, including a new session.</summary>
public sealed class ProcessDataModelsSetup : ProcessLoadableCollection
{
    public override string GetDescription() => "Processing Data Models";

    /// <summary>
    /// An async void method has no caller that could catch its exceptions, so the whole body is in
    /// the try and an error ends in Failed.
    /// </summary>
    protected override async void OnExecute()
    {
        try
        {
            await CountryModel.SetDefaultCountryModel();
            await Credentials.Instance.Opened;
            DataModels.Instance.Add(new DiscoveryDataModel(new DiscoveryService()));
            DataModels.Instance.Add(new UserSession());
            SetupDataModelsStep.AddModels();
            // Takes whatever DataModels holds by now, not just the models added above, and must
            // come before the base call that works on the collection.
            foreach (var model in DataModels.Instance.GetValues())
                Append(model);
            base.OnExecute();
        }
        catch (Exception e)
        {
            Report.Exception(e);
            Failed();
        }
    }
}
