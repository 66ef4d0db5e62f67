namespace Zephra.Assets;

internal sealed class BlindBundleLocation(string baseUrl, string name) : BundleLocation($"{baseUrl}/{name}", name, BuildIn(baseUrl))
{
    /// <summary>
    /// The bundle's version: the path of the address, which names the build. The host is left out, since its port may change between
    /// starts.
    /// </summary>
    private static string BuildIn(string baseUrl) => new Uri(baseUrl).AbsolutePath;
}
