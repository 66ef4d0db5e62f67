namespace Vyx2.Rooms;

/// <summary>Ends the option unless a condition holds.</summary>
public abstract class ContinueOnlyIfAction : RoomAction
{
    public bool ShouldContinue;
}
