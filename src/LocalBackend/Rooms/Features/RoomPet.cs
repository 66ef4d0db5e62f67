using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>A pet that walks with its owner. Its look is that of the item in the owner's inventory.</summary>
internal sealed class RoomPet(InventoryEntry item, int propId, JObject position, int direction)
{
    /// <summary>Id under which players can touch the pet like a prop.</summary>
    public int PropId => propId;

    public JObject Position { get; set; } = position;

    public JObject Destination { get; set; } = position;

    public int Direction { get; set; } = direction;

    public string? Animation { get; set; }

    public JObject Describe(RoomUser owner) => new()
    {
        ["sessionId"] = owner.SessionId,
        ["itemId"] = item.Id,
        ["prefabPath"] = item.Item.Id,
        ["colors"] = new JArray(item.Colors),
        ["propId"] = PropId,
        ["position"] = Position,
        ["destination"] = Destination,
        ["direction"] = Direction,
        ["animation"] = Animation,
    };
}
