/*
 * Every request to play or stop goes through Begin, which cancels the request before it, marks the
 * new song and starts a task that first fades out a sounding clip and then takes the next step.
 * For Play that step loads a clip and starts it; for Stop it does nothing. OnUpdate and a click on
 * a normal category end a preview through GiveWay, which also publishes an event. The marked song
 * is static state, and items are refreshed when it changes.
 */
using Engine.Audio;
using Vyx2.Creations;
using Zephra.Assets;

namespace Vyx2.Shops;

/// <summary>Plays previews of an editor's songs, one at a time. Only the latest request is played, however long others take to load.</summary>
public sealed class SoundPreviewer : ZephraBehaviour
{
    private const double FadeOutSeconds = 0.1;

    private static readonly StaticState<MusicItemRelation?> Playing = new(() => null);

    private readonly ElementAsset<AudioClip> song = new(ZephraFileExtensions.WAV);
    private CancellationTokenSource? request;
    /// <summary>
    /// The source's volume at start, put back before each clip because fading lowers it.
    /// </summary>
    private float normalVolume;
    /// <summary>
    /// Stays true during a fade and turns false only when the fade has completed.
    /// </summary>
    private bool isPlaying;

    /// <summary>The song of the running preview; null if none is playing.</summary>
    public static MusicItemRelation? CurrentMusicItemPlaying => Playing.Value;

    public AudioSource AudioSource { get; set; } = null!;

    public void Play(VYXItemRelation? item) => Begin(item as MusicItemRelation, token => LoadAndPlaySound(item?.Asset, token));

    public void Stop() => Begin(null, static _ => Task.CompletedTask);

    protected override void OnAwake()
    {
        base.OnAwake();
        this.Listen<SoundPreviewEvent>(HandleSoundPreviewEvent);
        this.Listen<ArtbookUIEvent>(HandleUIEvent);
        normalVolume = AudioSource.Volume;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // The flag is still set although the source is silent, so the clip has run to its end.
        if (isPlaying && !AudioSource.IsPlaying)
            GiveWay();
    }

    protected override void OnDestroyed()
    {
        request?.Cancel();
        // The mark is static and would outlive this object.
        Mark(null);
        song.Dispose();
        base.OnDestroyed();
    }

    private static void Mark(MusicItemRelation? item)
    {
        // The new value is stored before either item refreshes, so both see the new state when
        // they read it.
        var former = Playing.Value;
        Playing.Value = item;
        former?.Refresh();
        item?.Refresh();
    }

    private void HandleSoundPreviewEvent(SoundPreviewEvent e)
    {
        if (e.Type == SoundPreviewEvent.EventType.Play)
            Play(e.ShopItemRendererModel);
        else if (e.Type == SoundPreviewEvent.EventType.Stop)
            Stop();
    }

    private void HandleUIEvent(ArtbookUIEvent e)
    {
        if (e.Type == ArtbookUIEvent.EventType.NormalCategoryClicked && CurrentMusicItemPlaying is not null)
            GiveWay();
    }

    /// <summary>Ends the preview when the song is over or its tab is left. The creation's own music returns.</summary>
    private void GiveWay()
    {
        Stop();
        SoundPreviewEvent.Publish(SoundPreviewEvent.EventType.UserClickedStopButton);
    }

    private void Begin(MusicItemRelation? item, Func<CancellationToken, Task> next)
    {
        request?.Cancel();
        request = new CancellationTokenSource();
        Mark(item);
        Run(request.Token).Detach("SoundPreviewer failed");

        async Task Run(CancellationToken token)
        {
            // A fade that was cancelled halfway leaves isPlaying true, so the next request fades
            // on from the volume reached. From 0.8, a fade cancelled after 0.05 s leaves about
            // 0.4.
            if (isPlaying)
                await FadeOutCurrentSound(token);
            await next(token);
        }
    }

    private async Task FadeOutCurrentSound(CancellationToken token)
    {
        var (from, start) = (AudioSource.Volume, App.Clock.Time);
        for (var passed = 0.0; passed < FadeOutSeconds; passed = App.Clock.Time - start)
        {
            AudioSource.Volume = from * (float)(1 - (passed / FadeOutSeconds));
            await App.Loop.NextFrame(token);
        }

        AudioSource.Stop();
        isPlaying = false;
    }

    private async Task LoadAndPlaySound(string? asset, CancellationToken token)
    {
        var clip = await song.Load(asset);
        // Loading takes no token, so an outdated request gets this far and must stop before it
        // touches the source or the mark.
        token.ThrowIfCancellationRequested();
        if (clip is null)
        {
            Mark(null);
            return;
        }

        AudioSource.Volume = normalVolume;
        AudioSource.Clip = clip;
        isPlaying = true;
        AudioSource.Play();
    }
}
