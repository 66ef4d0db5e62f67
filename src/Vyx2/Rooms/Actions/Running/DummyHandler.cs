namespace Vyx2.Rooms;

/// <summary>Takes the place of an action that is to do nothing.</summary>
public sealed class DummyHandler : ActionHandler
{
    protected override void Act() => Finish();
}
