/*
 * Runs three setup steps in a row; afterwards UserStateModel can be fetched from DataModels.
 */
using Vyx2.Analytics;
using Zephra.Session;
using Zephra.Startup;

namespace Vyx2.Flow;

/// <summary>Prepares what the game always needs.</summary>
public static class GeneralInitializationSetup
{
    public static void Initialize()
    {
        FeatureTypes.Initialize("GenericRewardPopupHandler");
        DataModels.Instance.Add(new UserStateModel());
        VYX2Analytics.Initialize();
    }
}
