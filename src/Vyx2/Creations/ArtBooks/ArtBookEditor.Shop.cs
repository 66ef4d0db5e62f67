using Vyx2.Shops;

namespace Vyx2.Creations;

public partial class ArtBookEditor
{
    private ArtbookSplashScreenHider SplashScreenHider => this.Get<ArtbookShopController>()!.SplashScreenHider;

    /// <param name="item">An item of a shop, or a player's profile.</param>
    protected static async Task AddFromShop(object item, CancellationToken token) =>
        await ArtbookShopController.Instance!.CreateAndAddNewUGCElementFromModel(item, token);

    protected static async Task<UGCElementModel?> CreateFromShop(VYXItemRelation item, CancellationToken token)
    {
        var created = await ArtbookShopController.Instance!.Factory.GetElementFactory(item).CreateModel(item, token);
        created?.Model = item;
        return created;
    }

    protected static void TellShopOfElement(UGCElement element) => ArtbookShopController.Instance?.AddElementMapping(element);

    private static void TellShopOfDocument(List<UGCElement> elements) => ArtbookShopController.Instance?.OnArtbookLoaded(elements);

    private static void TellShopOfDeletion(UGCElement element) => ArtbookShopController.Instance?.PropDeleted(element);

    /// <summary>Whether the creation's own music may be heard now.</summary>
    protected virtual bool MusicSounds => true;

    /// <summary>Silences the creation's own music while the player listens to a song in the shop.</summary>
    private void HandleSoundPreviewEvent(SoundPreviewEvent e)
    {
        Managers.AudioManager.StopAmbientSound(0f);
        if (MusicElement is not { } music || e.Type == SoundPreviewEvent.EventType.Stop)
            return;

        music.Active = e.Type == SoundPreviewEvent.EventType.UserClickedStopButton && MusicSounds;
        if (music.Active)
            music.FadeIn();
    }

    private static void StopPreview() => SoundPreviewEvent.Publish(SoundPreviewEvent.EventType.Stop);
}
