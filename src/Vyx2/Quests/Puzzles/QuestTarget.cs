namespace Vyx2.Quests;

/// <summary>Something in a room that completes a quest, whoever has helped.</summary>
public abstract class QuestTarget : Component
{
    [Authored]
    private string QuestId { get; set; } = "";

    protected static IEventBus Bus => ServiceLocator.GetInstance<IEventBus>();

    protected void CompleteQuest()
    {
        if (QuestId.Length > 0)
            Bus.Publish(new TriggerQuestCompleteEvent(QuestId, progressBeforeCompleting: false, Lifetime));
    }
}
