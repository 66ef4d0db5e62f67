namespace Vyx2.Quests;

/// <summary>Starts a flow when a conversation shows a page.</summary>
public sealed class ConversationOpened : ConversationEventUnit
{
    public override string EventName => VYXEvents.ConversationOpened;
}
