namespace Zephra.Assets;

/// <summary>Labels in the catalogue. Each marks all assets with the same use, so that they can be loaded together.</summary>
public static class CatalogLabels
{
    public const string ATLAS_MAPPING = "sprite atlas mapping";
    public const string SHOP_CONFIG = "shop config";
    public const string COLOR_PALETTE = "color palette";
}
