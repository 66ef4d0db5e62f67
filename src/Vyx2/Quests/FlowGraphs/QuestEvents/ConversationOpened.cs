namespace Vyx2.Quests;

/// <summary>A conversation shows a page.</summary>
public sealed class ConversationOpened : ConversationEventUnit
{
    public override string EventName => VYXEvents.ConversationOpened;
}
