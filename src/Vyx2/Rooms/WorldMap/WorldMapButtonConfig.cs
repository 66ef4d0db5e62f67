using Engine.Drawing;

namespace Vyx2.Rooms;

[Authored]
public sealed class WorldMapButtonConfig
{
    public string Name { get; set; } = "";

    public string RoomId { get; set; } = "";

    public ChatroomTypes ChatroomType { get; set; }

    /// <summary>Whether the map marks the room as being for members only.</summary>
    public bool VIP { get; set; }

    /// <summary>The picture of the room.</summary>
    public Texture? Texture { get; set; }
}
