using System.Globalization;

namespace Zephra.Assets;

internal sealed class BlindBundleLocation(string baseUrl, string name) : BundleLocation($"{baseUrl}/{name}", name, VersionOf($"{baseUrl}/{name}"))
{
    /// <summary>The address names the build, so that each build brings its own bundles.</summary>
    private static string VersionOf(string address) => address.GetDeterministicHashCode().ToString(CultureInfo.InvariantCulture);
}
