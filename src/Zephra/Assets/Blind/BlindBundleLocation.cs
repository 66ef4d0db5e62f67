namespace Zephra.Assets;

internal sealed class BlindBundleLocation(string baseUrl, string name) : BundleLocation($"{baseUrl}/{name}", name, BuildIn(baseUrl))
{
    /// <summary>The path names the build, so that each build brings its own bundles. The host may have another port at the next start.</summary>
    private static string BuildIn(string baseUrl) => new Uri(baseUrl).AbsolutePath;
}
