/*
 * Supplies the layout ids of a category tab and answers false to AnnouncesClicks, which
 * VerticalShopCategoryRenderer inherits while replacing the ids.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public class InWorldShopCategoryRenderer : ShopCategoryRenderer
{
    protected override string ButtonId => "55141c73-d4c0-4748-bb2e-04117f5f9a9e";

    protected override string SelectedGraphicId => "05d3a54a-bdc5-48d0-b692-35d82c5106e2";

    protected override bool AnnouncesClicks => false;

    public override string GetResourceId() => "in_world_shop_category_renderer";
}
