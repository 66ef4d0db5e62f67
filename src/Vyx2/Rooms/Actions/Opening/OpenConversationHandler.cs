namespace Vyx2.Rooms;

/// <summary>The game has no conversations yet, so there is nothing to open.</summary>
public sealed class OpenConversationHandler : ActionHandler<OpenConversationAction>
{
    protected override void Act() => Finish();
}
