namespace Vyx2.Rooms;

/// <summary>Handles an action that should do nothing.</summary>
public sealed class DummyHandler : ActionHandler
{
    protected override void Act() => Finish();
}
