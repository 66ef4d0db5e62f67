/*
 * Sorts colour keys by time once, then blends the first key later than the asked time with the one
 * before it. Without keys the colour is white.
 */
using Newtonsoft.Json;

namespace Engine;

/// <summary>Colours over a range from 0 to 1. A gradient is immutable, so it can be shared.</summary>
[JsonConverter(typeof(GradientJson))]
public sealed class Gradient
{
    private readonly (float Time, Color Color)[] keys;

    public Gradient(params IEnumerable<(float Time, Color Color)> keys) => this.keys = [.. keys.OrderBy(key => key.Time)];

    public IReadOnlyList<(float Time, Color Color)> Keys => keys;

    public Color Evaluate(float time)
    {
        if (keys.Length == 0)
            return Color.White;
        if (time <= keys[0].Time)
            return keys[0].Color;

        for (var i = 1; i < keys.Length; i++)
        {
            // Of two keys at 0.5, time 0.5 passes both, so the second one counts and the edge is
            // hard.
            if (time < keys[i].Time)
                return Color.Lerp(keys[i - 1].Color, keys[i].Color, Maths.InverseLerp(keys[i - 1].Time, keys[i].Time, time));
        }

        return keys[^1].Color;
    }
}
