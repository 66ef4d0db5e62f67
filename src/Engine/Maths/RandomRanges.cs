using System.Numerics;

namespace Engine;

/// <summary>The methods of <see cref="SharedRandom"/> for random generators with a seed of their own.</summary>
public static class RandomRanges
{
    private const int Steps = 1 << 24;

    /// <summary>A random number from min to max, both included.</summary>
    public static float Range(this Random random, float min, float max) =>
        Maths.LerpUnclamped(min, max, random.Next(Steps + 1) / (float)Steps);

    /// <summary>A random whole number from min up to, but not including, max. If the range is empty, it is min.</summary>
    public static int Range(this Random random, int min, int max) => max > min ? random.Next(min, max) : min;

    /// <summary>Returns a point that is at most 1 away from the middle, and at least the given distance.</summary>
    public static Vector2 PointInRing(this Random random, float innerRadius)
    {
        var (sin, cos) = MathF.SinCos(random.Range(0f, MathF.Tau));
        return new Vector2(cos, sin) * MathF.Sqrt(random.Range(innerRadius * innerRadius, 1f));
    }
}
