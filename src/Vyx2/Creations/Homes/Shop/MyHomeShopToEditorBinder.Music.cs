using Vyx2.Shops;

namespace Vyx2.Creations;

public sealed partial class MyHomeShopToEditorBinder
{
    private bool isLoadingMusic;

    /// <summary>Also where the cell of the song has scrolled away and cannot stop it.</summary>
    private static void StopListening()
    {
        if (MyHomeMusicShopItemRenderer.ItemRelationCurrentlyPlaying is not null)
            MyHomeMusicShopItemRenderer.Play(null);
    }

    /// <summary>The song that the home has already only starts or stops.</summary>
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
        if (await factory.CreateModel(music, token) is not { } model || await factory.AddItemToUGCEditor(model, Editor!, token) is not MusicElement element)
            return;

        // What is heard while the home is furnished comes from the preview.
        element.Active = false;
        model.Model = music;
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
