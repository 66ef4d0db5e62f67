using System.Numerics;

namespace Vyx2.Shops;

public sealed class ClothesInventoryItemRendererLoadable : GenericItemRendererLoadable
{
    protected override string TemplateName => "ShopItemRenderer_Clothes_Inventory";

    protected override void SetupComponents()
    {
        base.SetupComponents();
        RectTransform.SizeDelta = new Vector2(RectTransform.Width);
    }
}
