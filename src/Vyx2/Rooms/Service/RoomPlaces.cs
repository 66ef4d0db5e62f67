using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Keeps numbers from the wire that walking and drawing could not reckon with out of the room.</summary>
internal static class RoomPlaces
{
    private const float Farthest = 100_000;

    /// <summary>False also where a coordinate is no number.</summary>
    public static bool IsPlace(Vector3 point) => point.Length() <= Farthest;

    public static Vector3 Checked(Vector3 point) => IsPlace(point) ? point : throw new InvalidDataException($"{point} is in no room");
}
