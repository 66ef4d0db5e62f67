/*
 * Init looks for the named clip among the prop's sound references, and Act plays it at the prop.
 * The action finishes once playback has started, and the kept instance lets Stop silence it later.
 */
using Engine.Audio;
using Zephra.Assets;

namespace Vyx2.Rooms;

public sealed class PlaySoundHandler : ActionHandler<PlaySoundAction>
{
    private RoomProp? prop;
    private AudioClip? clip;
    private IAudioInstance? audioInstance;

    public override void Init(RoomAction? action, int propId, int avatarId, IsometricViewer roomViewer)
    {
        base.Init(action, propId, avatarId, roomViewer);
        if (roomViewer.TryGetPropFromId(propId, out prop))
            clip = prop.GetAllInChildren<SoundReference>().Select(reference => reference.Sound).FirstOrDefault(sound => sound?.Name == this.action.SoundName);
    }

    public override void Stop()
    {
        audioInstance?.FadeOut(0f);
        base.Stop();
    }

    protected override void Act()
    {
        if (prop.IsAlive())
            PlayAudio(prop.SceneObject);
        // A loop has no end of its own, so it is tied to the avatar's actions.
        if (action.Looped)
            StopWithAvatarActions();
        Finish();
    }

    private void PlayAudio(SceneObject source)
    {
        var (audio, config) = (Managers.AudioManager, PlaySound.InRoom(action.Looped, action.Volume));
        audioInstance = clip is null ? audio.PlaySound(action.SoundName ?? "", source, config) : audio.PlaySound(clip, source, config);
        // After 64 seconds in the room, a clip of 10 seconds starts at second 4. Without a runner
        // it starts at 0.
        if (action.Synchronize && clip is { Length: > 0f })
            audioInstance.SetTime((float)((ActionRunner?.SecondsInRoom ?? 0) % clip.Length));
    }
}
