namespace Vyx2.Quests;

/// <summary>Begins a change of a quest and lets the flow go on. What comes of it is told by events.</summary>
public abstract class QuestActionUnit : ActionUnit
{
    private readonly string failure;

    /// <param name="failure">What the log says where the change was not possible.</param>
    protected QuestActionUnit(string failure)
    {
        this.failure = failure;
        QuestId = AddValueInput("QuestId", IntroQuestId.none);
    }

    protected ValueInput<IntroQuestId> QuestId { get; }

    protected static async Task<Quest> Find(string id) =>
        await QuestManager.TryGetQuest(id) ?? throw new InvalidOperationException("There is no quest " + id);

    protected abstract Task Change();

    protected sealed override void Run() => Change().Detach(failure);
}
