using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Checks positions from the network, because invalid or very large numbers would break movement and drawing.</summary>
internal static class RoomPlaces
{
    private const float Farthest = 100_000;

    /// <summary>Whether a position is usable. Returns false also if a coordinate is NaN.</summary>
    public static bool IsPlace(Vector3 point) => point.Length() <= Farthest;

    public static Vector3 Checked(Vector3 point) => IsPlace(point) ? point : throw new InvalidDataException($"{point} is in no room");
}
