namespace Vyx2.Quests;

/// <summary>Where a tap on the host's banner leads.</summary>
public enum HostNotificationDispatchType
{
    None = 0,
    DailyQuest = 1,
}
