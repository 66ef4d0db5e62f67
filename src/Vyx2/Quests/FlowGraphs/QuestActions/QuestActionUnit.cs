namespace Vyx2.Quests;

/// <summary>Base class for units that change a quest. The flow continues at once; the result is reported by events.</summary>
public abstract class QuestActionUnit : ActionUnit
{
    private readonly string failure;

    /// <param name="failure">Message for the log if the change fails.</param>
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
