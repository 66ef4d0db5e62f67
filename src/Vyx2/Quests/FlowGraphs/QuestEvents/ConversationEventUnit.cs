namespace Vyx2.Quests;

/// <summary>Base class for events of conversations. The flow starts for a certain conversation or for all.</summary>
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
