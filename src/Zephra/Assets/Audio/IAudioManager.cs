using Engine.Audio;

namespace Zephra.Assets;

/// <summary>Plays sounds, either by the key of an asset, which is loaded first, or by a loaded clip.</summary>
public interface IAudioManager
{
    /// <param name="soundName">The key of the clip.</param>
    /// <param name="parent">The object that the sound comes from; null for a sound that is equally loud everywhere.</param>
    /// <param name="config"><see cref="AudioConfig.SingleSound"/> unless given.</param>
    IAudioInstance PlaySound(string soundName, SceneObject? parent = null, AudioConfig? config = null);

    IAudioInstance PlaySound(AudioClip? clip, SceneObject? parent = null, AudioConfig? config = null);

    /// <summary>Fades from the present music to another. If that music already plays, it goes on unchanged.</summary>
    IAudioInstance PlayAmbientSound(string soundName, float volume, float fadeDuration);

    IAudioInstance PlayAmbientSound(AudioClip? clip, float volume, float fadeDuration);

    void StopAmbientSound(float fadeDuration);

    /// <summary>Silences everything. Nothing plays any more until the manager is initialised again.</summary>
    void Reset();
}
