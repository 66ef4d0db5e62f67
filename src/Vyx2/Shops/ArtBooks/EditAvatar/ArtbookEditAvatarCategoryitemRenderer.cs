/*
 * Publishes a click on a category tab as EditAvatarCategoryClicked, which
 * ArtbookEditAvatarShopController answers by opening, switching or closing the shop.
 */
namespace Vyx2.Shops;

public sealed class ArtbookEditAvatarCategoryitemRenderer : VerticalShopCategoryRenderer
{
    public override string GetResourceId() => "editor_shop_category_renderer";

    protected override void DispatchClickEvent() => ArtbookUIEvent.Publish(ArtbookUIEvent.EventType.EditAvatarCategoryClicked);
}
