namespace Zephra.Assets;

/// <summary>A file in a bundle.</summary>
/// <param name="path">Where content writes the file, without its ending; for one that is in no catalogue, its name.</param>
internal class BundledAssetLocation(string file, string path, Type type, params BundleLocation[] bundles)
    : ResourceLocation(file, path, type, BundledAssetProvider.Instance, bundles)
{
    public ResourceLocation Bundle => Dependencies[0];
}
