/*
 * Unpacks the id and rewards of the completed quest, then compares the id with the target.
 */
namespace Vyx2.Quests;

/// <summary>Starts a flow when a quest is completed. Can also react to all quests whose ids begin with the same text.</summary>
public sealed class OnIntroQuestCompleteEvent : FlowEventUnit
{
    private readonly ValueInput<IntroQuestId> questId;
    private readonly ValueInput<string> questIdString;
    private readonly ValueInput<bool> isPrefix;
    /// <summary>
    /// Replaced by each event that is checked, even one that does not match, because the assignment
    /// comes before the comparison.
    /// </summary>
    private (int Fame, int Soft, int Hard) rewards;

    public OnIntroQuestCompleteEvent()
    {
        questId = AddValueInput("Quest", IntroQuestId.none);
        questIdString = AddValueInput("QuestIdString", "");
        isPrefix = AddValueInput("IsPrefix", false);
        AddValueOutput("Fame", () => rewards.Fame);
        AddValueOutput("Soft", () => rewards.Soft);
        AddValueOutput("Hard", () => rewards.Hard);
    }

    public override string EventName => VYXEvents.QuestCompleted;

    /// <summary>
    /// The argument must be a string paired with a tuple of three ints; null or another type
    /// throws.
    /// </summary>
    public override bool ShouldTrigger(object? argument)
    {
        (var completed, rewards) = ((string, (int, int, int)))argument!;
        var target = questIdString.Value is { Length: > 0 } id ? id : questId.Value.ToString();
        // With the target "tour", the id "tour2" matches only if IsPrefix is set; "tour" matches
        // either way.
        return completed == target || (isPrefix.Value && completed.StartsWith(target, StringComparison.Ordinal));
    }
}
