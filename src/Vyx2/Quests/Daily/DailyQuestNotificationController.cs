using Vyx2.Hud;

namespace Vyx2.Quests;

/// <summary>The badge of the daily-goals button: a reward waits to be claimed.</summary>
public sealed class DailyQuestNotificationController : NotificationControllerSingleton<DailyQuestNotificationController>
{
    /// <summary>The open popup needs no badge. It comes back for a reward that was left there.</summary>
    public void ShowWhatWaits() => ShowNotifications(QuestsDatabase.HasUnclaimedDailyReward());
}
