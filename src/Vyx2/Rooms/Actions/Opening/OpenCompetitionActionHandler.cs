namespace Vyx2.Rooms;

/// <summary>The game has no competitions yet, so there is nothing to open.</summary>
public sealed class OpenCompetitionActionHandler : ActionHandler<OpenCompetitionAction>
{
    protected override void Act() => Finish();
}
