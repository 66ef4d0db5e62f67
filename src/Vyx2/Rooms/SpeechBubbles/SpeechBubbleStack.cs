using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Finds room for several bubbles at once: they make way to the sides and upwards, and leave the faces of those free who stand behind.</summary>
/// <param name="free">What the bars of the screen leave.</param>
/// <param name="parts">Buttons and cards that reach into it.</param>
/// <param name="faces">Of those who are not to be covered.</param>
public sealed class SpeechBubbleStack(Rect free, IEnumerable<Rect> parts, IEnumerable<Rect> faces)
{
    private const float Gap = 6f;

    /// <summary>How far a bubble gives way to faces; from there on nobody would know who is speaking.</summary>
    private const float FarthestFromSpeaker = 150f;

    /// <summary>What a balloon keeps on each side of its stem.</summary>
    private const float StemRoom = 28f;

    /// <summary>A step to the side is less of a way than one upwards, and a step back none that is worth it.</summary>
    private const float PriceOfSidestep = 0.5f;

    private const float PriceOfTurningBack = 40f;

    private static readonly float[] Sidesteps = [0f, -0.5f, 0.5f, -1f, 1f];

    private readonly List<Rect> parts = [.. parts];
    private readonly List<Rect> taken = [.. parts];
    private readonly List<Rect> faces = [.. faces];

    /// <summary>Those that are asked first have the first choice.</summary>
    /// <param name="balloon">In its place right over its speaker.</param>
    /// <param name="former">By how much it was moved until now.</param>
    /// <returns>By how much it moves. Its stem stays with the speaker.</returns>
    public Vector2 Place(Rect balloon, Vector2 former)
    {
        var reach = MathF.Max(0f, balloon.Width / 2f - StemRoom);
        var places = Sidesteps.Select(step => KeepInside(balloon with { X = balloon.X + step * reach }, balloon.X, reach)).ToList();
        var place = Best([.. taken, .. faces], FarthestFromSpeaker) ?? Best(taken, float.MaxValue) ?? places[0];

        // Whoever speaks at the upper edge is heard rather than seen.
        place = Sink(place with { Y = MathF.Min(place.Y, free.YMax - place.Height) });
        taken.Add(place);
        return place.Min - balloon.Min;

        Rect? Best(List<Rect> obstacles, float farthest) => places
            .Select(start => (Place: Rise(start, obstacles), start.X))
            .Where(choice => choice.Place.YMax <= free.YMax && choice.Place.Y - balloon.Y <= farthest)
            .OrderBy(choice => choice.Place.Y - balloon.Y + MathF.Abs(choice.X - balloon.X) * PriceOfSidestep
                + (MathF.Sign(choice.X - balloon.X) == MathF.Sign(former.X) ? 0f : PriceOfTurningBack))
            .Select(choice => (Rect?)choice.Place)
            .FirstOrDefault();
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

    private Rect Sink(Rect balloon)
    {
        foreach (var part in parts.OrderByDescending(part => part.YMax))
        {
            if (IsInTheWay(part, balloon))
                balloon = balloon with { Y = part.YMin - Gap - balloon.Height };
        }

        return balloon;
    }

    private Rect KeepInside(Rect balloon, float x, float reach) =>
        balloon with { X = Math.Clamp(Math.Clamp(balloon.X, free.XMin, MathF.Max(free.XMin, free.XMax - balloon.Width)), x - reach, x + reach) };
}
