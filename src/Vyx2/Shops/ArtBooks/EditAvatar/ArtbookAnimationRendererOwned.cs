namespace Vyx2.Shops;

public sealed class ArtbookAnimationRendererOwned : ArtbookShopOwnedItemRenderer
{
    protected override ArtbookUIEvent.EventType ClickEventType => ArtbookUIEvent.EventType.EditAvatarOwnedRendererClicked;
}
