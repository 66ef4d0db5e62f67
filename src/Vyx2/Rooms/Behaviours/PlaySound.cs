/*
 * Starts the clip on waking and keeps the returned instance, so that destroying the object can
 * dispose of it.
 */
using Engine.Audio;
using Vyx2.Assets;
using Zephra.Assets;

namespace Vyx2.Rooms;

/// <summary>Plays a sound at the object's place for as long as the object exists.</summary>
public sealed class PlaySound : ZephraBehaviour
{
    private const float MinDistance = 60f;
    private const float MaxDistance = 500f;

    private IAudioInstance? audioInstance;

    public bool Looped { get; set; }

    public AudioClip? Clip { get; set; }

    public float Volume { get; set; } = 1f;

    /// <summary>
    /// Builds the positional settings from the two distances above; being static, it also serves
    /// callers that have no PlaySound component.
    /// </summary>
    public static AudioConfig3D InRoom(bool looped, float volume) =>
        new(looped ? AudioPlayMode.Loop : AudioPlayMode.NoLoop, VYX2MixerGroupType.ChatRoom, volume, 0f, MinDistance, MaxDistance);

    protected override void OnAwake() => audioInstance = Managers.AudioManager.PlaySound(Clip, SceneObject, InRoom(Looped, Volume));

    protected override void OnDestroyed() => audioInstance?.Dispose();
}
