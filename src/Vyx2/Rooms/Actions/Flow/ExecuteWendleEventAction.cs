using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Finishes at once.</summary>
[StoredName(StoredNamespace + nameof(ExecuteWendleEventAction))]
public sealed class ExecuteWendleEventAction : RoomAction
{
    public string? Label;
}
