using Vyx2.Hud;

namespace Vyx2.Quests;

/// <summary>The badge on the button for daily goals, which is shown while a reward can be claimed.</summary>
public sealed class DailyQuestNotificationController : NotificationControllerSingleton<DailyQuestNotificationController>
{
    /// <summary>Updates the badge, for example after the popup was closed with unclaimed rewards in it.</summary>
    public void ShowWhatWaits() => ShowNotifications(QuestsDatabase.HasUnclaimedDailyReward());
}
