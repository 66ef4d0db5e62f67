namespace Engine.Audio;

/// <summary>
/// Keeps the sum of many sounds from exceeding what a loudspeaker can play. It delays the
/// sound by one buffer, so that the volume is already lowered when a peak arrives.
/// </summary>
internal sealed class Limiter
{
    public const int StretchLength = 128 * 2;

    private const float Ceiling = 0.97f;
    private const float RecoveryInAStretch = 0.01f;

    private float[] held = new float[StretchLength];
    private float heldNeed = 1f;
    private float gain = 1f;

    /// <summary>Takes the next buffer of stereo sound and replaces it with the previous one, now limited.</summary>
    public void Process(ref float[] stretch)
    {
        var need = Need(stretch);
        // The gain moves to its new value during the held buffer. That value must be low enough for this buffer and the next.
        var next = MathF.Min(MathF.Min(need, heldNeed), gain + RecoveryInAStretch);
        for (var i = 0; i < StretchLength; i++)
            held[i] *= float.Lerp(gain, next, (float)i / StretchLength);

        gain = next;
        heldNeed = need;
        (held, stretch) = (stretch, held);
    }

    private static float Need(float[] stretch)
    {
        var peak = 0f;
        foreach (var sample in stretch)
            peak = MathF.Max(peak, MathF.Abs(sample));
        return peak > Ceiling ? Ceiling / peak : 1f;
    }
}
