/*
 * Plays one WAV clip through the AudioSource. OnModelUpdated loads the clip but does not start it;
 * the Active setter starts and stops the sound. The loaded song is held until the element is
 * destroyed.
 */
using Engine.Audio;
using Zephra.Assets;

namespace Vyx2.Creations;

/// <summary>The music of a creation. It replaces the room's music, and plays while the element is active.</summary>
public sealed class MusicElement : UGCElement, IPausable, IResettable
{
    private readonly ElementAsset<AudioClip> song = new(ZephraFileExtensions.WAV);

    public AudioSource AudioSource { get; set; } = null!;

    public SoundFader SoundFader { get; set; } = null!;

    public override bool Active
    {
        get => base.Active;
        set
        {
            base.Active = value;
            if (value)
                Resume();
            else
                AudioSource.Stop();
        }
    }

    public override async Task OnModelUpdated()
    {
        var music = (MusicElementModel)model!;
        // Stopped before the load, so the room's music ends even if no clip arrives; the source
        // then keeps its former clip.
        Managers.AudioManager?.StopAmbientSound(0f);
        if (await song.Load(music.AssetKey) is { } clip)
            AudioSource.Clip = clip;
    }

    public override Bounds GetBounds() => default;

    public void Pause() => AudioSource.Pause();

    public void Resume()
    {
        // Setting Active to true again must not restart a song that is already playing.
        if (!AudioSource.IsPlaying)
            AudioSource.Play();
    }

    public void Reset() => AudioSource.Stop();

    public void FadeIn() => SoundFader.FadeIn();

    protected override void OnDestroyed() => song.Dispose();
}
