namespace Vyx2.Audio;

/// <summary>Lets the animations of its object play sound events.</summary>
public sealed class SoundAnimationEvents : ZephraBehaviour
{
    public void PlaySoundEvent(string soundMappingName) => AudioMappingController.Instance.PlaySound(soundMappingName);
}
