namespace Vyx2.Quests;

/// <summary>Closes a conversation. This does not count as an answer of the player.</summary>
public sealed class CloseConversation : ActionUnit
{
    private readonly ValueInput<ConversationPopup?> conversationPopup;

    public CloseConversation() => conversationPopup = AddValueInput<ConversationPopup?>("ConversationPopup");

    protected override void Run()
    {
        if (conversationPopup.Value is not { } popup)
            return;

        popup.Close(dispatchEvents: false);
        CloseAllConversations.OpenedConversations.Remove(popup);
    }
}
