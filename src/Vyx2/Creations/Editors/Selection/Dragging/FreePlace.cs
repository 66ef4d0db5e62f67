using System.Numerics;

namespace Vyx2.Creations;

/// <summary>Finds a free place for a new element on a page, so that new elements do not pile up.</summary>
internal static class FreePlace
{
    private const int Directions = 8;

    /// <summary>This and the next distance are shares of the page's size.</summary>
    private static readonly float[] DistancesFromMiddle = [0f, 0.27f, 0.42f];

    private const float LeastGap = 0.2f;

    /// <summary>Returns the place nearest to the middle that has enough free space, or else the one with the most.</summary>
    /// <param name="taken">The places of other elements, as shares of the page's size.</param>
    /// <param name="room">How far from the middle the new element can be without leaving the page.</param>
    /// <returns>The place relative to the middle of the page.</returns>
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
