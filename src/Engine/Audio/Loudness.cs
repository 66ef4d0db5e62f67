/*
 * Ten times the volume is 20 decibels more, so 0.5 becomes about -6; the lower limit of -80
 * decibels turns back into exactly 0.
 */
namespace Engine.Audio;

/// <summary>Converts between volumes, where 1 leaves a sound unchanged, and decibels.</summary>
public static class Loudness
{
    public const float Mute = -80f;
    public const float MostDecibels = 20f;
    public const float MostVolume = 10f;

    public static float ToDecibels(float volume) =>
        volume <= 0f ? Mute : Math.Clamp(20f * MathF.Log10(volume), Mute, MostDecibels);

    public static float ToVolume(float decibels) =>
        decibels <= Mute ? 0f : Math.Clamp(MathF.Pow(10f, decibels / 20f), 0f, MostVolume);
}
