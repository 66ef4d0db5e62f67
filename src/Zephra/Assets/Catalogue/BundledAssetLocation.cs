namespace Zephra.Assets;

/// <summary>A file in a bundle.</summary>
/// <param name="path">The file's path in the content, without its ending; the file's name if no catalogue lists it.</param>
internal class BundledAssetLocation(string file, string path, Type type, params BundleLocation[] bundles)
    : ResourceLocation(file, path, type, BundledAssetProvider.Instance, bundles)
{
    public ResourceLocation Bundle => Dependencies[0];
}
