namespace Vyx2.Rooms;

/// <summary>A stretch along one axis.</summary>
public readonly record struct Segment1d(float Start, float End)
{
    public float Length => End - Start;
}
