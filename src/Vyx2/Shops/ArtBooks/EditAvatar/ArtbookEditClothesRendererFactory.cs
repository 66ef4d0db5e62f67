namespace Vyx2.Shops;

public static class ArtbookEditClothesRendererFactory
{
    /// <summary>Shows all clothes as owned, because avatars in a creation may wear anything for free.</summary>
    public static Type GetRendererTypeBasedOnModel(object? model) => model is VYXItemRelation ? typeof(ArtbookClothesShopRendererOwned) : typeof(EmptyItemRenderer);
}
