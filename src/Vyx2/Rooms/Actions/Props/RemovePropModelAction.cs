using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Takes this pickup away, or all pickups of another type.</summary>
[StoredName(StoredNamespace + nameof(RemovePropModelAction))]
public sealed class RemovePropModelAction : RoomAction
{
    public string? OtherPickupType;
}
