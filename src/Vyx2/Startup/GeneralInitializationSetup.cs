/*
 * Sets up what other features rely on, called by SetupGameInitializationStep after sound, chat
 * rooms and avatars. It also ties the news of a restored state to its popup, and adds the button
 * of the cheat menu only where the developer tools are on.
 */
using Engine.UI;
using Vyx2.Account;
using Vyx2.Analytics;
using Vyx2.Hud;
using Vyx2.Rooms;
using Zephra.Net;

namespace Vyx2.Startup;

/// <summary>Initialises what the game always needs.</summary>
public static class GeneralInitializationSetup
{
    public static void Initialize()
    {
        DataModels.Instance.Add(new UserStateModel());
        _ = new ChatroomUgcNotificationsManager();
        VYX2Analytics.Initialize();
        // The type argument picks the overload of Open that takes RestoredStateNews, not the one
        // with a path.
        Presence.Register<RestoredStateNews>(DamagedStatePopup.Open);
        // Without a root canvas this does nothing, and the start goes on.
        Managers.UIManager.RootCanvas?.GetOrAdd<MainCanvas>();
        DeveloperTools.Install();
        if (DeveloperTools.AreOn)
            InitializeCheatMenu();
    }

    /// <summary>
    /// Each call instantiates another button, so it should run once per menu.
    /// </summary>
    public static void InitializeCheatMenu()
    {
        var menu = CheatMenu_Canvas.Instance;
        App.Resources.Load<Template>("templates/developer/OpenCheatMenuButton").Instantiate(menu.Transform).Get<Button>()!.Clicked.Add(menu.Open);
    }
}
