namespace Vyx2.Shops;

public sealed class ArtbookAnimationRendererUnowned : ArtbookShopUnownedItemRenderer
{
    protected override void DispatchClickEvent() => ArtbookUIEvent.Publish(ArtbookUIEvent.EventType.EditAvatarUnownedRendererClicked, Model);
}
