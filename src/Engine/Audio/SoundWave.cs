/*
 * Selects the wave that SoundVoice renders; Sine, being zero, is the default.
 */
namespace Engine.Audio;

public enum SoundWave
{
    Sine,
    Triangle,
    Square,
    Saw,
    Noise,
}
