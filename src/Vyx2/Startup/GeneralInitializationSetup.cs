using Vyx2.Account;
using Vyx2.Analytics;
using Vyx2.Rooms;

namespace Vyx2.Startup;

/// <summary>Prepares what the game always needs.</summary>
public static class GeneralInitializationSetup
{
    public static void Initialize()
    {
        DataModels.Instance.Add(new UserStateModel());
        _ = new ChatroomUgcNotificationsManager();
        VYX2Analytics.Initialize();
    }
}
