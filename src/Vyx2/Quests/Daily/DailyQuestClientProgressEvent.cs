namespace Vyx2.Quests;

/// <summary>Reports an action of the player that may count for a daily goal.</summary>
public sealed class DailyQuestClientProgressEvent : EventBase
{
    public DailyQuestClientProgressEvent(string type)
    {
        Type = type;
        FlowEvents.Raise(VYXEvents.DailyQuestProgressedEvent, type);
    }

    /// <summary>Id of the daily goal for which the action counts.</summary>
    public string Type { get; }
}
