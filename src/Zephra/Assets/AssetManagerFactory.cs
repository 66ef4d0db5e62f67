/*
 * Builds the catalogue's asset manager, wrapped so that mapped sprites come from atlases.
 */
namespace Zephra.Assets;

public static class AssetManagerFactory
{
    public static IAssetManager CreateDefault() => new SpriteAtlasMapAssetManager(new CatalogAssetManager());
}
