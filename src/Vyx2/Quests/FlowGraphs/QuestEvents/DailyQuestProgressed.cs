namespace Vyx2.Quests;

/// <summary>Starts a flow when the player does something that counts for a certain daily goal.</summary>
public sealed class DailyQuestProgressed : FlowEventUnit
{
    private readonly ValueInput<string> targetQuestId;

    public DailyQuestProgressed() => targetQuestId = AddValueInput("TargetQuestId", "");

    public override string EventName => VYXEvents.DailyQuestProgressedEvent;

    public override bool ShouldTrigger(object? argument) => argument is string type && type == targetQuestId.Value;
}
