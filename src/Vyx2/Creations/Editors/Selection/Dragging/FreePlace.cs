using System.Numerics;

namespace Vyx2.Creations;

/// <summary>Finds a place for a new thing on a page, so that not all of them land on one heap.</summary>
internal static class FreePlace
{
    private const int Directions = 8;

    /// <summary>As parts of the page, as is the next one.</summary>
    private static readonly float[] DistancesFromMiddle = [0f, 0.27f, 0.42f];

    private const float LeastGap = 0.2f;

    /// <summary>The nearest one to the middle that nothing else has, or else the emptiest.</summary>
    /// <param name="taken">Where other things are, as parts of the page.</param>
    /// <param name="room">How far from the middle the new thing can be without leaving the page.</param>
    /// <returns>From the middle of the page.</returns>
    public static Vector2 Find(IReadOnlyCollection<Vector2> taken, Vector2 room)
    {
        var best = (Place: Vector2.Zero, Gap: -1f);
        foreach (var place in Candidates().Select(place => Vector2.Clamp(place, -room, room)))
        {
            var gap = taken.Count == 0 ? float.MaxValue : taken.Min(other => Vector2.Distance(other, place));
            if (gap >= LeastGap)
                return place;
            if (gap > best.Gap)
                best = (place, gap);
        }

        return best.Place;
    }

    private static IEnumerable<Vector2> Candidates()
    {
        foreach (var distance in DistancesFromMiddle)
        {
            for (var i = 0; i < (distance == 0f ? 1 : Directions); i++)
            {
                var (y, x) = MathF.SinCos((i + 0.5f) * MathF.Tau / Directions);
                yield return new Vector2(x, y) * distance;
            }
        }
    }
}
