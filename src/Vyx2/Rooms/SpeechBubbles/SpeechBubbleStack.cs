using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Places several bubbles so that they do not overlap each other or cover faces. Bubbles move sideways and upwards for that.</summary>
/// <param name="free">The area of the screen that bubbles may use.</param>
/// <param name="parts">Buttons and other screen elements inside that area.</param>
/// <param name="faces">Faces that should not be covered.</param>
public sealed class SpeechBubbleStack(Rect free, IEnumerable<Rect> parts, IEnumerable<Rect> faces)
{
    private const float Gap = 6f;

    /// <summary>How far a bubble may rise to avoid faces. Farther away, nobody could tell who is speaking.</summary>
    private const float FarthestFromSpeaker = 150f;

    /// <summary>How far a bubble may move down to avoid others. Farther down, it would lie below its speaker's feet.</summary>
    private const float LowestOnSpeaker = 300f;

    /// <summary>Minimum distance between the stem and each side of the bubble.</summary>
    private const float StemRoom = 28f;

    /// <summary>
    /// Cost factor for moving a bubble sideways. It is cheaper than moving upwards, while changing to the other side is expensive, so that bubbles do
    /// not jump.
    /// </summary>
    private const float PriceOfSidestep = 0.5f;

    private const float PriceOfTurningBack = 40f;

    private static readonly float[] Sidesteps = [0f, -0.5f, 0.5f, -1f, 1f];

    private readonly List<Rect> parts = [.. parts];
    private readonly List<Rect> taken = [.. parts];
    private readonly List<Rect> faces = [.. faces];

    /// <summary>Places the next bubble. Earlier ones have priority.</summary>
    /// <param name="balloon">The bubble at its normal place above the speaker.</param>
    /// <param name="former">The bubble's present offset from that place.</param>
    /// <returns>The new offset of the bubble. Its stem still points to the speaker.</returns>
    public Vector2 Place(Rect balloon, Vector2 former)
    {
        var reach = MathF.Max(0f, balloon.Width / 2f - StemRoom);
        var places = Sidesteps.Select(step => KeepInside(balloon with { X = balloon.X + step * reach }, balloon.X, reach)).ToList();
        var highest = MathF.Min(balloon.Y, free.YMax - balloon.Height);
        var place = Best([.. taken, .. faces], FarthestFromSpeaker) ?? Best(taken, float.MaxValue) ?? Lowest();
        taken.Add(place);
        return place.Min - balloon.Min;

        Rect? Best(List<Rect> obstacles, float farthest) => places
            .Select(start => (Place: Rise(start, obstacles), start.X))
            .Where(choice => choice.Place.YMax <= free.YMax && choice.Place.Y - balloon.Y <= farthest)
            .OrderBy(choice => choice.Place.Y - balloon.Y + MathF.Abs(choice.X - balloon.X) * PriceOfSidestep
                + (MathF.Sign(choice.X - balloon.X) == MathF.Sign(former.X) ? 0f : PriceOfTurningBack))
            .Select(choice => (Rect?)choice.Place)
            .FirstOrDefault();

        // At the upper edge of the screen the bubble moves down, to where it covers as little as possible of the faces.
        Rect Lowest()
        {
            var beside = SinkBelow(taken).Where(sunk => highest - sunk.Y <= LowestOnSpeaker).ToList();
            return (beside.Count > 0 ? beside : SinkBelow(parts))
                .OrderBy(sunk => faces.Sum(face => sunk.Intersect(face).Size is var covered ? covered.X * covered.Y : 0f)).ThenByDescending(sunk => sunk.Y).First();
        }

        IEnumerable<Rect> SinkBelow(List<Rect> obstacles) => places.Select(start => Sink(start with { Y = highest }, obstacles));
    }

    public bool CoversFace(Rect balloon) =>
        faces.Exists(face => balloon.XMin < face.XMax && face.XMin < balloon.XMax && balloon.YMin < face.YMax && face.YMin < balloon.YMax);

    private static Rect Rise(Rect balloon, List<Rect> obstacles)
    {
        foreach (var obstacle in obstacles.OrderBy(obstacle => obstacle.YMin))
        {
            if (IsInTheWay(obstacle, balloon))
                balloon = balloon with { Y = obstacle.YMax + Gap };
        }

        return balloon;
    }

    private static bool IsInTheWay(Rect obstacle, Rect balloon) =>
        balloon.XMin < obstacle.XMax + Gap && obstacle.XMin < balloon.XMax + Gap && balloon.YMin < obstacle.YMax + Gap && obstacle.YMin < balloon.YMax + Gap;

    private static Rect Sink(Rect balloon, List<Rect> obstacles)
    {
        foreach (var obstacle in obstacles.OrderByDescending(obstacle => obstacle.YMax))
        {
            if (IsInTheWay(obstacle, balloon))
                balloon = balloon with { Y = obstacle.YMin - Gap - balloon.Height };
        }

        return balloon;
    }

    private Rect KeepInside(Rect balloon, float x, float reach) =>
        balloon with { X = Math.Clamp(Math.Clamp(balloon.X, free.XMin, MathF.Max(free.XMin, free.XMax - balloon.Width)), x - reach, x + reach) };
}
