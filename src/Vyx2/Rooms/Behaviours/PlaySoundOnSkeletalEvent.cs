/*
 * Listens to a skeletal animation controller and plays the named sound at this object whenever an
 * event with exactly the configured name occurs.
 */
using Engine.Skeletons;
using Vyx2.Assets;
using Vyx2.Avatars;
using Zephra.Assets;

namespace Vyx2.Rooms;

public sealed class PlaySoundOnSkeletalEvent : ZephraBehaviour
{
    public SkeletalAnimationController? AnimationController { get; set; }

    public string EventName { get; set; } = "";

    public string SoundName { get; set; } = "";

    public bool Loop { get; set; }

    public float Volume { get; set; } = 1f;

    public float FadeInDuration { get; set; }

    /// <summary>
    /// Without a controller at this point nothing is subscribed. Keep the same controller until
    /// OnDestroyed, which unsubscribes from the one the property holds then.
    /// </summary>
    protected override void OnStart() => AnimationController?.OnAnimationEvent += OnAnimationEvent;

    protected override void OnDestroyed() => AnimationController?.OnAnimationEvent -= OnAnimationEvent;

    private void OnAnimationEvent(SkeletalAnimationController controller, SkeletonEvent happening)
    {
        if (happening.Name != EventName)
            return;

        var config = new AudioConfig(Loop ? AudioPlayMode.Loop : AudioPlayMode.NoLoop, VYX2MixerGroupType.ChatRoom, Volume, FadeInDuration);
        Managers.AudioManager.PlaySound(SoundName, SceneObject, config);
    }
}
