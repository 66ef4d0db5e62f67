namespace Vyx2.Rooms;

/// <summary>A section of an axis.</summary>
public readonly record struct Segment1d(float Start, float End)
{
    public float Length => End - Start;
}
