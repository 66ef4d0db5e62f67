namespace Vyx2.Assets;

/// <summary>Starts a piece of background music when its object is created, or stops the music if no name is set.</summary>
public sealed class AmbientMusicTrigger : ZephraBehaviour
{
    private const float FadeSeconds = 1f;

    public string AmbientMusic { get; set; } = "";

    public float Volume { get; set; } = 1f;

    protected override void OnAwake()
    {
        if (AmbientMusic.Length == 0)
            Managers.AudioManager.StopAmbientSound(0f);
        else
            Managers.AudioManager.PlayAmbientSound(AmbientMusic, Volume, FadeSeconds);
    }
}
