namespace Vyx2.Quests;

/// <summary>Starts a flow when a quest makes progress. Can also react to all quests whose ids begin with the same text.</summary>
public sealed class QuestProgressed : QuestEventUnit
{
    private readonly ValueInput<bool> isPrefix;
    private string? lastId;

    public QuestProgressed()
    {
        isPrefix = AddValueInput("IsPrefix", false);
        AddValueOutput("questIdString", () => lastId);
    }

    public override string EventName => VYXEvents.QuestProgressed;

    public override bool ShouldTrigger(object? argument)
    {
        lastId = argument as string;
        return base.ShouldTrigger(argument) || (isPrefix.Value && lastId?.StartsWith(Target, StringComparison.Ordinal) == true);
    }
}
