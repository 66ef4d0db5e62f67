namespace Vyx2.Shops;

public sealed class ArtbookClothesShopRendererOwned : ArtbookShopOwnedItemRenderer
{
    protected override ArtbookUIEvent.EventType ClickEventType => ArtbookUIEvent.EventType.EditAvatarOwnedRendererClicked;
}
