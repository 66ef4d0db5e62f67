namespace Vyx2.Rooms;

/// <summary>How much of a room can be seen, along the camera's own axes and counted from the origin.</summary>
public sealed class RoomBounds : Component
{
    public float Left { get; set; } = -40f;

    public float Right { get; set; } = 40f;

    public float Top { get; set; } = 40f;

    public float Bottom { get; set; } = -40f;

    public Rect Area => Rect.FromEdges(Left, Bottom, Right, Top);
}
