using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>A prop that lies in a room for this player only.</summary>
/// <param name="pickupType">What actions find it by.</param>
public sealed class ChatRoomPickupData(string? roomType, string? pickupType, Vector3 position, string assetName)
{
    public string? RoomType => roomType;

    public string? PickupType => pickupType;

    public Vector3 Position => position;

    public string AssetName => assetName;

    /// <summary>None until it has been placed.</summary>
    public PropModel? PropModel { get; set; }
}
