/*
 * Picks the content bundles from the offers and refreshes known ones through CopyFrom.
 */
namespace Zephra.Shops;

public sealed class ContentBundlePackageHandler()
    : BasePackageHandler<ContentBundlePackage>(PackageExtentions.IsContentBundle, PackageFactory.ConvertToContentBundle, (old, newer) => old.CopyFrom(newer));
