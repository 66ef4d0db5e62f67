/*
 * Holds read-only settings that AudioInstance and AudioBehavior consult when they start a sound,
 * so one object such as SingleSound can serve many sounds at once.
 */
namespace Zephra.Assets;

/// <summary>How a sound is played. Volumes are factors, 1 being the clip's own; times are seconds.</summary>
public class AudioConfig(AudioPlayMode mode, MixerGroupType? mixerGroupType, float volume = 1f, float fadeInDuration = 0f)
{
    public static AudioConfig SingleSound { get; } = new(AudioPlayMode.NoLoop, MixerGroupType.DefaultSound);

    public static AudioConfig LoopedSound { get; } = new(AudioPlayMode.Loop, MixerGroupType.DefaultSound);

    public AudioPlayMode Mode => mode;

    public MixerGroupType? MixerGroupType => mixerGroupType;

    public float Volume => volume;

    public float FadeInDuration => fadeInDuration;

    /// <summary>
    /// A fade of 0.01 seconds or less counts as none: the sound then starts at its set volume
    /// without a tween.
    /// </summary>
    internal bool HasFadeIn => fadeInDuration > 0.01f;

    public static AudioConfig CreateAmbianceConfig(float volume, float fadeInDuration) =>
        new(AudioPlayMode.Loop, MixerGroupType.DefaultAmbient, volume, fadeInDuration);
}
