/*
 * Shows the badge while MyHomeLevelGatingController says that the player can select his first
 * home. That is asked at login and again after each new level, and the answer goes to
 * ShowNotifications, which updates the registered places.
 */
using Vyx2.Creations;
using Zephra.Rewards;

namespace Vyx2.Hud;

public sealed class FirstHomeUnlockedNotificationController : NotificationControllerSingleton<FirstHomeUnlockedNotificationController>
{
    /// <summary>A new level can open the first home.</summary>
    public FirstHomeUnlockedNotificationController() => EventBus.Instance.BindToEvent<ExperienceEvent>(e =>
    {
        if (e.Type == ExperienceEventType.LEVELED_UP)
            Decide();
    });

    protected override void OnUserLoggedIn() => Decide();

    private void Decide() => ShowNotifications(MyHomeLevelGatingController.MyProfileCanSelectFirstHome());
}
