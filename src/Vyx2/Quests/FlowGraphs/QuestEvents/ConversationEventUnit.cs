namespace Vyx2.Quests;

/// <summary>Something has happened to a conversation, or to any.</summary>
public abstract class ConversationEventUnit : FlowEventUnit
{
    private readonly ValueInput<string> conversationId;
    private readonly ValueInput<bool> triggerOnAnyConversation;

    protected ConversationEventUnit()
    {
        conversationId = AddValueInput("ConversationId", "");
        triggerOnAnyConversation = AddValueInput("TriggerOnAnyConversation", false);
    }

    public override bool ShouldTrigger(object? argument) =>
        triggerOnAnyConversation.Value || (argument is string { Length: > 0 } id && id == conversationId.Value);
}
