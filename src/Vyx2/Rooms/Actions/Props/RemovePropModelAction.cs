using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Removes this pickup, or all pickups of another type.</summary>
[StoredName(StoredNamespace + nameof(RemovePropModelAction))]
public sealed class RemovePropModelAction : RoomAction
{
    public string? OtherPickupType;
}
