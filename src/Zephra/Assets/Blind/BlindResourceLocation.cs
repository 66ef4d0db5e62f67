/*
 * Joins key and extension into the asset's name: "hat" and "png" give "hat.png".
 */
namespace Zephra.Assets;

internal sealed class BlindResourceLocation(Type type, string key, string extension, BlindBundleLocation[] bundles)
    : BundledAssetLocation($"{key}.{extension}", $"{key}.{extension}", type, bundles);
