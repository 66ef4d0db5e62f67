using Vyx2.Shops;

namespace Vyx2.Creations;

public partial class ArtBookEditor
{
    private static async Task AddFromShop(VYXItemRelation item, CancellationToken token) =>
        await ArtbookShopController.Instance!.CreateAndAddNewUGCElementFromModel(item, token);

    private static void TellShopOfDocument(List<UGCElement> elements) => ArtbookShopController.Instance?.OnArtbookLoaded(elements);

    private static void TellShopOfDeletion(UGCElement element) => ArtbookShopController.Instance?.PropDeleted(element);

    /// <summary>The page's own song is silent while the player listens to another.</summary>
    private void HandleSoundPreviewEvent(SoundPreviewEvent e)
    {
        Managers.AudioManager.StopAmbientSound(0f);
        if (MusicElement is not { } music || e.Type == SoundPreviewEvent.EventType.Stop)
            return;

        music.Active = e.Type == SoundPreviewEvent.EventType.UserClickedStopButton;
        if (music.Active)
            music.FadeIn();
    }

    private static void StopPreview() => SoundPreviewEvent.Publish(SoundPreviewEvent.EventType.Stop);
}
