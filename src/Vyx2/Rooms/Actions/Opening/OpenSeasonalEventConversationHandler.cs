namespace Vyx2.Rooms;

/// <summary>The game has no seasonal events yet, so there is nothing to open.</summary>
public sealed class OpenSeasonalEventConversationHandler : ActionHandler<OpenSeasonalEventConversationAction>
{
    protected override void Act() => Finish();
}
