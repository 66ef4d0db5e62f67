namespace Vyx2.Quests;

/// <summary>Publishes the event that follows when the player accepts a quest in a conversation. Other types of answers are ignored.</summary>
public sealed class ConversationEventTrigger : ActionUnit
{
    private readonly ValueInput<ConversationEventType> type;
    private readonly ValueInput<IntroQuestId> quest;

    public ConversationEventTrigger()
        : base("inputTrigger", "outputTrigger")
    {
        type = AddValueInput("Event", ConversationEventType.AcceptQuest);
        quest = AddValueInput("Quest", IntroQuestId.none);
    }

    protected override void Run()
    {
        if (type.Value == ConversationEventType.AcceptQuest)
            EventBus.Instance.Publish(new ConversationEvent(ConversationEventType.AcceptQuest, "", quest.Value.ToString()));
    }
}
