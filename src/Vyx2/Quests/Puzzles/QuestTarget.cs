namespace Vyx2.Quests;

/// <summary>Base class for objects in a room that complete a quest. Other players may have helped.</summary>
public abstract class QuestTarget : Component
{
    [Authored]
    private string QuestId { get; set; } = "";

    protected static IEventBus Bus => EventBus.Instance;

    /// <summary>Requests that a quest is completed. Does nothing if it already is, because puzzles can be solved repeatedly.</summary>
    internal static void Complete(string questId, CancellationToken token = default)
    {
        if (questId.Length > 0 && QuestManager.GetQuestOrNullIfNotFound(questId) is not { Completed: true })
            Bus.Publish(new TriggerQuestCompleteEvent(questId, progressBeforeCompleting: false, token));
    }

    protected void CompleteQuest() => Complete(QuestId, Lifetime);
}
