namespace Vyx2.Quests;

/// <summary>The player has done something that a goal of the day may count.</summary>
public sealed class DailyQuestClientProgressEvent : EventBase
{
    public DailyQuestClientProgressEvent(string type)
    {
        Type = type;
        FlowEvents.Raise(VYXEvents.DailyQuestProgressedEvent, type);
    }

    /// <summary>The id of the goal.</summary>
    public string Type { get; }
}
