namespace Vyx2.Quests;

/// <summary>The player has done what a goal of the day counts.</summary>
public sealed class DailyQuestProgressed : FlowEventUnit
{
    private readonly ValueInput<string> targetQuestId;

    public DailyQuestProgressed() => targetQuestId = AddValueInput("TargetQuestId", "");

    public override string EventName => VYXEvents.DailyQuestProgressedEvent;

    public override bool ShouldTrigger(object? argument) => argument is string type && type == targetQuestId.Value;
}
