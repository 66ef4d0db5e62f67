namespace Zephra.Assets;

/// <summary>A bundle on the asset service.</summary>
/// <param name="version">Changes with the bundle's content, so that an outdated copy in the cache is not used.</param>
internal class BundleLocation(string address, string name, string version) : ResourceLocation(address, name, typeof(Resources), BundleProvider.Instance)
{
    public string Version => version;
}
