namespace Zephra.Assets;

/// <summary>Labels under which the catalogue lists assets of one use.</summary>
public static class CatalogLabels
{
    public const string ATLAS_MAPPING = "sprite atlas mapping";
    public const string SHOP_CONFIG = "shop config";
    public const string COLOR_PALETTE = "color palette";
}
