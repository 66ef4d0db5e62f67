using Engine.Audio;

namespace Zephra.Assets;

/// <summary>One sound that was asked for. Disposing it silences it at once and does not raise <see cref="Stopped"/>.</summary>
/// <remarks>A sound with <see cref="AudioPlayMode.NoLoop"/> always plays to its end; fading, changing or disposing it has no effect.</remarks>
public interface IAudioInstance : IDisposable
{
    /// <summary>Raised once, when the sound has come to its end or was faded out.</summary>
    event Action<IAudioInstance> Stopped;

    string Name { get; }

    /// <summary>Null until a sound that was asked for by name has loaded.</summary>
    AudioClip? Clip { get; }

    /// <summary>Ends the sound over some seconds; at once with 0, or when it has not begun yet.</summary>
    void FadeOut(float fadeOutDuration);

    void SetVolume(float volume);

    /// <summary>Goes to a place in the clip, in seconds.</summary>
    void SetTime(float time);
}
