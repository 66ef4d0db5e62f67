using Vyx2.Shops;

namespace Vyx2.Creations;

public partial class ArtBookEditor
{
    private static async Task AddFromShop(VYXItemRelation item, CancellationToken token) =>
        await ArtbookShopController.Instance!.CreateAndAddNewUGCElementFromModel(item, token);

    private static void TellShopOfDocument(List<UGCElement> elements) => ArtbookShopController.Instance?.OnArtbookLoaded(elements);

    private static void TellShopOfDeletion(UGCElement element) => ArtbookShopController.Instance?.PropDeleted(element);

    private static void StopPreview() => SoundPreviewEvent.Publish(SoundPreviewEvent.EventType.Stop);
}
