using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>A prop in a room that only this player sees.</summary>
/// <param name="pickupType">A name by which room actions find the prop.</param>
public sealed class ChatRoomPickupData(string? roomType, string? pickupType, Vector3 position, string assetName)
{
    public string? RoomType => roomType;

    public string? PickupType => pickupType;

    public Vector3 Position => position;

    public string AssetName => assetName;

    /// <summary>The stored model of the prop, or null until it has been placed in the room.</summary>
    public PropModel? PropModel { get; set; }
}
