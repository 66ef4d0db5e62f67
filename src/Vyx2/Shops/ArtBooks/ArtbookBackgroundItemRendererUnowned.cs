namespace Vyx2.Shops;

/// <summary>The cell of a background that is for sale. It shows the large picture, as the cell of an owned background does.</summary>
public sealed class ArtbookBackgroundItemRendererUnowned : ArtbookShopUnownedItemRenderer
{
    protected override bool UseBigSnapshot() => true;
}
