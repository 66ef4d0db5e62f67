namespace Vyx2.Assets;

/// <summary>Allows the animations of an object to play sound events.</summary>
public sealed class SoundAnimationEvents : ZephraBehaviour
{
    public void PlaySoundEvent(string soundMappingName) => AudioMappingController.Instance.PlaySound(soundMappingName);
}
