namespace Vyx2.Quests.Seasons;

/// <summary>Asks for the screen to which a conversation leads.</summary>
public sealed class SeasonalEventTriggersEvent(SeasonalEventTriggerName triggerName) : EventBase
{
    public SeasonalEventTriggerName TriggerName { get; } = triggerName;
}
