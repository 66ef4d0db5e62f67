using System.Numerics;

namespace Engine.Tweens;

/// <summary>A movement that swings around a value and returns to it. The swings may grow weaker.</summary>
internal sealed class Wobble
{
    private readonly Vector3[] turns;

    private Wobble(Vector3[] turns) => this.turns = turns;

    /// <summary>Swings back and forth along one line, beginning at full strength.</summary>
    public static Wobble Punch(Vector3 strength, float seconds, int vibrato, float elasticity)
    {
        var turns = new Vector3[TurnCount(seconds, vibrato)];
        for (var i = 1; i < turns.Length - 1; i++)
            turns[i] = strength * (1f - (i - 1f) / (turns.Length - 2f)) * (i % 2 == 1 ? 1f : -elasticity);
        return new Wobble(turns);
    }

    /// <summary>
    /// Swings in changing directions. Each swing goes opposite to the last one, give or take
    /// <paramref name="randomness"/> degrees.
    /// </summary>
    public static Wobble Shake(Vector3 strength, float seconds, int vibrato, float randomness, bool fadesOut)
    {
        var turns = new Vector3[TurnCount(seconds, vibrato)];
        var angle = SharedRandom.Range(0f, 360f);
        for (var i = 1; i < turns.Length - 1; i++)
        {
            angle += 180f + SharedRandom.Range(-randomness, randomness);
            var (sin, cos) = MathF.SinCos(angle * Maths.DegreesToRadians);
            turns[i] = strength * new Vector3(cos, sin, 0f) * (fadesOut ? 1f - (i - 1f) / (turns.Length - 2f) : 1f);
        }

        return new Wobble(turns);
    }

    public Vector3 At(float part)
    {
        var place = Maths.Clamp01(part) * (turns.Length - 1);
        var before = Math.Min((int)place, turns.Length - 2);
        var t = place - before;
        return Vector3.Lerp(turns[before], turns[before + 1], t * t * (3f - 2f * t));
    }

    /// <summary>The number of turning points, including start and end.</summary>
    private static int TurnCount(float seconds, int vibrato) => Math.Max(2, (int)(vibrato * seconds)) + 1;
}
