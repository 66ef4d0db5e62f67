/*
 * Answers for two quests, the main one and the one that hides, by handing each to its own
 * WatchedQuest. Event subscriptions and state queries reach the same instance. Changes are
 * reported only once the matching state query has loaded the quest, so a subscriber must also
 * query.
 */
namespace Vyx2.Quests;

/// <summary>Checks the state of a quest. A second quest can be set whose state hides the object again.</summary>
public class QuestStateCondition : Condition
{
    private WatchedQuest? quest;
    private WatchedQuest? questInvisible;

    public override event Action? StateChanged
    {
        add => Main.Changed += value;
        remove => Main.Changed -= value;
    }

    public event Action? InvisibleStateChanged
    {
        add => Invisible.Changed += value;
        remove => Invisible.Changed -= value;
    }

    [Authored]
    private string QuestId { get; set; } = "";

    [Authored]
    private ExpectedQuestState State { get; set; }

    [Authored]
    private string QuestIdInvisible { get; set; } = "";

    [Authored]
    private ExpectedQuestState StateInvisible { get; set; }

    /// <summary>
    /// Created at first use with the id and state set at that moment; later changes to those
    /// properties have no effect.
    /// </summary>
    private WatchedQuest Main => quest ??= new WatchedQuest(QuestId, State);

    private WatchedQuest Invisible => questInvisible ??= new WatchedQuest(QuestIdInvisible, StateInvisible);

    public override Task<ConditionState> GetState(CancellationToken token) => Main.GetState(token);

    public Task<ConditionState> GetInvisibleState(CancellationToken token) => Invisible.GetState(token);

    protected override void OnDestroyed()
    {
        // Uses the fields, because the properties would create a watcher just to dispose of it.
        quest?.Dispose();
        questInvisible?.Dispose();
        base.OnDestroyed();
    }
}
