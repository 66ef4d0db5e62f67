using Vyx2.Creations;

namespace Vyx2.Hud;

public sealed class FirstHomeUnlockedNotificationController : NotificationControllerSingleton<FirstHomeUnlockedNotificationController>
{
    protected override void OnUserLoggedIn() => ShowNotifications(MyHomeLevelGatingController.MyProfileCanSelectFirstHome());
}
