namespace Vyx2.Shops;

/// <summary>A background keeps its large picture also where it has a price.</summary>
public sealed class ArtbookBackgroundItemRendererUnowned : ArtbookShopUnownedItemRenderer
{
    protected override bool UseBigSnapshot() => true;
}
