namespace Vyx2.Quests;

/// <summary>The player has come further in a quest, or in one of those whose ids begin alike.</summary>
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
