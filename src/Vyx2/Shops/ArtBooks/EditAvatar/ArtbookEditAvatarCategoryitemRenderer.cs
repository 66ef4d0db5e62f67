namespace Vyx2.Shops;

public sealed class ArtbookEditAvatarCategoryitemRenderer : VerticalShopCategoryRenderer
{
    protected override void DispatchClickEvent() => ArtbookUIEvent.Publish(ArtbookUIEvent.EventType.EditAvatarCategoryClicked);
}
