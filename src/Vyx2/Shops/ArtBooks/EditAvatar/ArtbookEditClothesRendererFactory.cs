namespace Vyx2.Shops;

public static class ArtbookEditClothesRendererFactory
{
    /// <summary>Avatars in a creation wear anything for free.</summary>
    public static Type GetRendererTypeBasedOnModel(object? model) => model is VYXItemRelation ? typeof(ArtbookClothesShopRendererOwned) : typeof(EmptyItemRenderer);
}
