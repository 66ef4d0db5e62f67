namespace Vyx2.Quests;

/// <summary>Judges one quest, and perhaps another one that takes the object away again.</summary>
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

    private WatchedQuest Main => quest ??= new WatchedQuest(QuestId, State);

    private WatchedQuest Invisible => questInvisible ??= new WatchedQuest(QuestIdInvisible, StateInvisible);

    public override Task<ConditionState> GetState(CancellationToken token) => Main.GetState(token);

    public Task<ConditionState> GetInvisibleState(CancellationToken token) => Invisible.GetState(token);

    protected override void OnDestroyed()
    {
        quest?.Dispose();
        questInvisible?.Dispose();
        base.OnDestroyed();
    }
}
