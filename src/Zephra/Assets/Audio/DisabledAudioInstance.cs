using Engine.Audio;

namespace Zephra.Assets;

/// <summary>Stands for a sound that cannot be played. It stays silent and never ends.</summary>
public sealed class DisabledAudioInstance(string name) : IAudioInstance
{
    public event Action<IAudioInstance> Stopped
    {
        add
        {
        }

        remove
        {
        }
    }

    public string Name => name;

    public AudioClip? Clip => null;

    public void FadeOut(float fadeOutDuration)
    {
    }

    public void SetVolume(float volume)
    {
    }

    public void SetTime(float time)
    {
    }

    public void Dispose()
    {
    }
}
