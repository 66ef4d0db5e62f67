namespace Vyx2.Quests;

/// <summary>What a click on the host's banner opens.</summary>
public enum HostNotificationDispatchType
{
    None = 0,
    DailyQuest = 1,
}
