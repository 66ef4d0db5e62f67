namespace Engine.Audio;

/// <summary>
/// Keeps the sum of many sounds within what a loudspeaker can play. It holds each stretch back by one, so that the
/// loudness is already down when a peak arrives.
/// </summary>
internal sealed class Limiter
{
    public const int StretchLength = 128 * 2;

    private const float Ceiling = 0.97f;
    private const float RecoveryInAStretch = 0.01f;

    private float[] held = new float[StretchLength];
    private float heldNeed = 1f;
    private float gain = 1f;

    /// <summary>Takes the next stretch of stereo sound and puts the one before it in its place.</summary>
    public void Process(ref float[] stretch)
    {
        var need = Need(stretch);
        // Where the gain arrives at the end of the held stretch suits both neighbours, and so does the way there.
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
