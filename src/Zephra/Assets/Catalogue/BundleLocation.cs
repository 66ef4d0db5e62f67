namespace Zephra.Assets;

/// <summary>A bundle on the asset service.</summary>
/// <param name="version">Tells whether a bundle that was kept on this machine is still the right one.</param>
internal class BundleLocation(string address, string name, string version) : ResourceLocation(address, name, typeof(Resources), BundleProvider.Instance)
{
    public string Version => version;
}
