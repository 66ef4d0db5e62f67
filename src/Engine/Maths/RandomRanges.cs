using System.Numerics;

namespace Engine;

/// <summary>The ranges of <see cref="SharedRandom"/> for generators with a seed of their own.</summary>
public static class RandomRanges
{
    private const int Steps = 1 << 24;

    /// <summary>Both ends may come.</summary>
    public static float Range(this Random random, float min, float max) =>
        Maths.LerpUnclamped(min, max, random.Next(Steps + 1) / (float)Steps);

    /// <summary>The upper end never comes; an empty range gives its lower end.</summary>
    public static int Range(this Random random, int min, int max) => max > min ? random.Next(min, max) : min;

    /// <summary>A point at most 1 from the centre, all of them equally likely.</summary>
    public static Vector2 PointInCircle(this Random random)
    {
        var (sin, cos) = MathF.SinCos(random.Range(0f, MathF.Tau));
        return new Vector2(cos, sin) * MathF.Sqrt(random.Range(0f, 1f));
    }
}
