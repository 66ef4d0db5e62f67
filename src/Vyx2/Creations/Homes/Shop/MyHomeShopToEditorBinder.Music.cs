using Vyx2.Shops;

namespace Vyx2.Creations;

public sealed partial class MyHomeShopToEditorBinder
{
    private bool isLoadingMusic;

    /// <summary>Stops the song that the player is listening to, even if its cell has been scrolled out of view.</summary>
    private static void StopListening()
    {
        if (MyHomeMusicShopItemRenderer.ItemRelationCurrentlyPlaying is not null)
            MyHomeMusicShopItemRenderer.Play(null);
    }

    /// <summary>Gives the home a song, or none. If it is the current song, only its selection is switched.</summary>
    private async Task SetMusic(MusicItemRelation? music)
    {
        if (isLoadingMusic)
            return;

        var (home, current) = (Home, Home.MusicItemRelation);
        Editor!.Deselect();
        if (current is not null && current == music)
        {
            current.ToggleSelection();
            return;
        }

        if (current is not null)
        {
            current.IsUsed = false;
            current.Deselect();
            if (current == MyHomeMusicShopItemRenderer.ItemRelationCurrentlyPlaying)
                StopListening();
        }

        if (home.MusicElement.OrNull() is { } former)
            home.RemoveElement(former);
        (home.MusicElement, home.MusicItemRelation) = (null, music);
        if (music is null)
            return;

        Managers.AudioManager.StopAmbientSound(0f);
        isLoadingMusic = true;
        try
        {
            await LoadMusic(music, work.Token);
        }
        catch (OperationCanceledException)
        {
            // The shop was closed meanwhile.
        }
        finally
        {
            isLoadingMusic = false;
            if (!music.IsUsed)
                home.MusicItemRelation = null;
        }
    }

    private async Task LoadMusic(MusicItemRelation music, CancellationToken token)
    {
        var factory = Factory.GetElementFactory(music);
        if (await factory.CreateModel(music, token) is not { } model)
            return;

        // Whoever saves while the song still loads is asked to pay it.
        model.Model = music;
        if (await factory.AddItemToUGCEditor(model, Editor!, token) is not MusicElement element)
            return;

        // While the home is being furnished, songs are played by the shop's preview and not by the home.
        element.Active = false;
        music.IsUsed = true;
        music.Select();
    }

    private static void TakeOverSong(MusicItemRelation song)
    {
        Home.MusicItemRelation = song;
        Home.MusicElement.OrNull()?.GetModel()?.Model = song;
        if (song.IsSelected)
            MyHomeMusicShopItemRenderer.Play(song);
    }
}
