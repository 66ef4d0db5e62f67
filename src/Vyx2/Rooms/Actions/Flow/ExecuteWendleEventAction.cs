using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Does nothing and finishes at once. Props may still contain this action.</summary>
[StoredName(StoredNamespace + nameof(ExecuteWendleEventAction))]
public sealed class ExecuteWendleEventAction : RoomAction
{
    public string? Label;
}
