namespace Vyx2.Quests;

/// <summary>Publishes the event that normally follows an answer of the player in a conversation.</summary>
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
