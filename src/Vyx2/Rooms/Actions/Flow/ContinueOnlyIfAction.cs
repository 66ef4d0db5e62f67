namespace Vyx2.Rooms;

/// <summary>Cancels the remaining actions unless a condition holds.</summary>
public abstract class ContinueOnlyIfAction : RoomAction
{
    public bool ShouldContinue;
}
