namespace Vyx2.Assets;

/// <summary>Lets the animations of its object play sound events.</summary>
public sealed class SoundAnimationEvents : ZephraBehaviour
{
    public void PlaySoundEvent(string soundMappingName) => AudioMappingController.Instance.PlaySound(soundMappingName);
}
