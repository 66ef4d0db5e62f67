namespace ContentPacker.Avatars;

/// <summary>A curve that passes through its keys and never overshoots them. It starts and stops gently, unless it loops.</summary>
internal sealed class SmoothCurve
{
    private readonly float[] times;
    private readonly float[] values;
    private readonly float[] slopes;

    public SmoothCurve(Script script, float[] keyValues)
    {
        times = [.. script.Keys.Select(key => key.Time), .. script.Loop is { } loop ? [loop] : (float[])[]];
        values = script.Loop is null ? keyValues : [.. keyValues, keyValues[0]];
        var last = times.Length - 1;
        var atEnds = script.Loop is null ? 0f : SlopeBetween(last - 1, 0);
        slopes = [.. Enumerable.Range(0, times.Length).Select(key => key == 0 || key == last ? atEnds : SlopeBetween(key - 1, key))];
    }

    public float At(float time)
    {
        var key = Array.FindLastIndex(times, start => start <= time);
        if (key == times.Length - 1)
            return values[key];

        var span = times[key + 1] - times[key];
        var t = (time - times[key]) / span;
        return float.Lerp(values[key], values[key + 1], t * t * (3f - 2f * t)) + span * t * (1f - t) * (slopes[key] * (1f - t) - slopes[key + 1] * t);
    }

    /// <summary>Slope at a key: the harmonic mean of the slopes beside it, which is never steep enough to overshoot.</summary>
    private float SlopeBetween(int before, int after)
    {
        var (a, b) = (Rise(before), Rise(after));
        return a * b > 0f ? 2f * a * b / (a + b) : 0f;
    }

    private float Rise(int key) => (values[key + 1] - values[key]) / (times[key + 1] - times[key]);
}
