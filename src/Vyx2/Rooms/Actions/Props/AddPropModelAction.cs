using System.Numerics;
using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Adds a pickup to the room. It is still there when the player comes back to the room in the same session.</summary>
[StoredName(StoredNamespace + nameof(AddPropModelAction))]
public sealed class AddPropModelAction : RoomAction
{
    public string? RoomType;
    public string? PickupType;
    public bool UseRelativeCoordinates;
    public Vector3 Position;
    public string? AssetName;
}
