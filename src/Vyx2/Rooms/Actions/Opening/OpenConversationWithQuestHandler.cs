namespace Vyx2.Rooms;

/// <summary>The game has no quest conversations yet, so there is nothing to open.</summary>
public sealed class OpenConversationWithQuestHandler : ActionHandler<OpenConversationWithQuestStatusAction>
{
    protected override void Act() => Finish();
}
