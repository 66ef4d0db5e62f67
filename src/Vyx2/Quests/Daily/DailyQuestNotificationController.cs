using Vyx2.Hud;

namespace Vyx2.Quests;

/// <summary>The badge of the daily-goals button: a reward waits to be claimed.</summary>
public sealed class DailyQuestNotificationController : NotificationControllerSingleton<DailyQuestNotificationController>;
