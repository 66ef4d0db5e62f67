using Vyx2.Account;
using Vyx2.Analytics;

namespace Vyx2.Startup;

/// <summary>Prepares what the game always needs.</summary>
public static class GeneralInitializationSetup
{
    public static void Initialize()
    {
        DataModels.Instance.Add(new UserStateModel());
        VYX2Analytics.Initialize();
    }
}
