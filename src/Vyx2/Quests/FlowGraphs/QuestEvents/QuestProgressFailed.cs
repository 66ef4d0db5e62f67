/*
 * Starts a flow when progress on a certain quest fails, as when ProgressQuest cannot find it and
 * raises this event with the id.
 */
namespace Vyx2.Quests;

public sealed class QuestProgressFailed : FlowEventUnit
{
    private readonly ValueInput<string> questIdString;

    public QuestProgressFailed() => questIdString = AddValueInput("QuestIdString", "");

    public override string EventName => VYXEvents.QuestProgressFailed;

    public override bool ShouldTrigger(object? argument) => argument is string id && id == questIdString.Value;
}
