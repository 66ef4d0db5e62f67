namespace Zephra.Assets;

/// <summary>Locates assets that no catalogue lists: each lies in a bundle of the same name.</summary>
/// <param name="resolution">The folder on the asset service that holds the bundles for one resolution of pictures.</param>
internal sealed class BlindResourceLocator(string baseUrl, string resolution) : IResourceLocator
{
    public string LocatorId => nameof(BlindResourceLocator);

    public bool Locate(object? key, Type type, out IReadOnlyList<ResourceLocation> locations)
    {
        locations = [];
        if (key is not CatalogLoadBlindData data || !data.Dependencies.Append(data.Extension).All(StaysInFolder))
            return false;

        var bundles = data.Dependencies.Select(name => new BlindBundleLocation($"{baseUrl}/{resolution}", $"{name}.bundle"));
        locations = [new BlindResourceLocation(type, data.Key, data.Extension, [.. bundles])];
        return true;
    }

    /// <summary>
    /// Whether a name stays inside the folder. Names come from content of other players, which must not reach other files of the
    /// host.
    /// </summary>
    private static bool StaysInFolder(string name) =>
        name.IndexOfAny(['?', '#', '\\']) < 0 && !Uri.UnescapeDataString(name).Split('/', '\\').Contains("..");
}
