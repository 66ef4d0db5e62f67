namespace Vyx2.Quests.Seasons;

/// <summary>Opens the screen that follows a conversation.</summary>
public sealed class SeasonalEventTriggersEvent(SeasonalEventTriggerName triggerName) : EventBase
{
    public SeasonalEventTriggerName TriggerName { get; } = triggerName;
}
