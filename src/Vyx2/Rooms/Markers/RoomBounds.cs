namespace Vyx2.Rooms;

/// <summary>The area of a room that the camera may show, measured from the origin along the camera's own axes.</summary>
public sealed class RoomBounds : Component
{
    public float Left { get; set; } = -40f;

    public float Right { get; set; } = 40f;

    public float Top { get; set; } = 40f;

    public float Bottom { get; set; } = -40f;

    public Rect Area => Rect.FromEdges(Left, Bottom, Right, Top);
}
