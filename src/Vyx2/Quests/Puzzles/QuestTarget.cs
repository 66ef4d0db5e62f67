namespace Vyx2.Quests;

/// <summary>Something in a room that completes a quest, whoever has helped.</summary>
public abstract class QuestTarget : Component
{
    [Authored]
    private string QuestId { get; set; } = "";

    protected static IEventBus Bus => EventBus.Instance;

    /// <summary>A puzzle can be solved again, but its quest only once.</summary>
    internal static void Complete(string questId, CancellationToken token = default)
    {
        if (questId.Length > 0 && QuestManager.GetQuestOrNullIfNotFound(questId) is not { Completed: true })
            Bus.Publish(new TriggerQuestCompleteEvent(questId, progressBeforeCompleting: false, token));
    }

    protected void CompleteQuest() => Complete(QuestId, Lifetime);
}
