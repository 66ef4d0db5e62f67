using Engine.Audio;

namespace Zephra.Assets;

/// <summary>One sound that was asked for. Disposing it silences it at once and does not raise <see cref="Stopped"/>.</summary>
/// <remarks>A sound with <see cref="AudioPlayMode.NoLoop"/> always plays to its end; fading, changing or disposing it has no effect.</remarks>
public interface IAudioInstance : IDisposable
{
    /// <summary>Raised once, when the sound has come to its end or was faded out.</summary>
    event Action<IAudioInstance> Stopped;

    string Name { get; }

    /// <summary>The clip that plays. If it was asked for by name, it is null until it has loaded.</summary>
    AudioClip? Clip { get; }

    /// <summary>Fades the sound out over some seconds. Ends it at once if that is 0 or the sound has not begun yet.</summary>
    void FadeOut(float fadeOutDuration);

    void SetVolume(float volume);

    /// <summary>Goes to a place in the clip, in seconds.</summary>
    void SetTime(float time);
}
