using Vyx2.Avatars;
using Vyx2.Creations;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Chooses the type of cell for each item that can be put on a page.</summary>
public sealed class ArtbookShopRendererFactory : ShopRendererFactory
{
    /// <summary>Whether the item is for an avatar and not owned. Such clothes and hand-held items are not offered.</summary>
    public static bool IsUnownedAvatarItem(VYXItemRelation item) => !item.IsOwnedOrFree() && item is (VyxAvatarItemRelation or CarriableItemRelation);

    public override Type GetRendererTypeBasedOnModel(object? model) => model switch
    {
        ArtbookProfile => typeof(ArtbookProfileItemRenderer),
        CastSlotModel => typeof(CastSlotItemRenderer),
        MusicItemRelation song => song.IsOwnedOrFree() ? typeof(MusicRendererOwned) : typeof(MusicRendererUnowned),
        VYXItemRelation item when IsUnownedAvatarItem(item) => typeof(EmptyItemRenderer),
        BackgroundItemRelation background => background.IsOwnedOrFree() ? typeof(ArtbookBackgroundItemRendererOwned) : typeof(ArtbookBackgroundItemRendererUnowned),
        ShapeItemRelation => typeof(ArtbookShopUnownedShapeRenderer),
        WidgetItemRelation or WidgetClearItemRelation or WidgetTextItemRelation => typeof(ArtbookShopUnownedWidgetRenderer),
        VYXItemRelation item => item.IsOwnedOrFree() ? typeof(ArtbookShopOwnedItemRenderer) : typeof(ArtbookShopUnownedItemRenderer),
        _ => base.GetRendererTypeBasedOnModel(model),
    };
}
