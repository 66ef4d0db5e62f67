/*
 * Follows the shop's choice of song: each update stops the current one, then plays the new song or
 * returns to the furnishing music. Loading takes time, so the loader field marks the newest
 * request, and a load that finishes late is dropped.
 */
using Engine.Audio;
using Vyx2.Shops;
using Zephra.Assets;

namespace Vyx2.Creations;

/// <summary>Plays the song to which the player is listening in the home editor's shop.</summary>
public sealed class MyHomeMusicPreviewer : ZephraBehaviour
{
    private const float EditorMusicThemeFadeInDuration = 3f;

    private IAssetLoader<AudioClip>? loader;

    private AudioSource audioSource = null!;

    protected override void OnAwake()
    {
        base.OnAwake();
        audioSource = this.Get<AudioSource>()!;
        MyHomeMusicShopItemRenderer.CurrentMusicPlayingUpdatedEvent += OnMusicUpdated;
    }

    protected override void OnDestroyed()
    {
        loader?.Dispose();
        MyHomeMusicShopItemRenderer.CurrentMusicPlayingUpdatedEvent -= OnMusicUpdated;
        // The audio source may already be destroyed when this runs.
        audioSource.OrNull()?.Stop();
        base.OnDestroyed();
    }

    private void OnMusicUpdated()
    {
        audioSource.Stop();
        // In normal mode the song only stops; no furnishing music begins.
        if (MyHomeModeController.Instance is null or { CurrentMode: MyHomeModeController.ModeType.normal })
            return;

        loader?.Dispose();
        loader = null;
        if (MyHomeMusicShopItemRenderer.ItemRelationCurrentlyPlaying is { Asset: { } asset } song)
            Play(song, asset).Detach("A song could not be listened to");
        else
            Managers.AudioManager.PlayAmbientSound(MyHomeModeController.FurnishingMusic.Name, MyHomeModeController.FurnishingMusic.Volume, EditorMusicThemeFadeInDuration);
    }

    /// <summary>Loads and plays a song. If the player has stopped it meanwhile, it does not begin.</summary>
    private async Task Play(MusicItemRelation song, string asset)
    {
        Managers.AudioManager.StopAmbientSound(0f);
        var own = loader = Managers.AssetManager.LoadAssetBlind<AudioClip>(asset, ZephraFileExtensions.WAV);
        var clip = await own;
        // If song B is chosen while A loads, the field holds B's loader and A ends here. The
        // editing check is needed because leaving for normal mode does not replace the loader.
        if (own != loader || clip is null || song != MyHomeMusicShopItemRenderer.ItemRelationCurrentlyPlaying || !MyHomeModeController.IsEditing)
            return;

        audioSource.Clip = clip;
        audioSource.Play();
    }
}
