namespace Zephra.Assets;

/// <summary>Knows where assets lie that no catalogue lists: each in a bundle of its own name.</summary>
/// <param name="resolution">The folder of the bundles' variant.</param>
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

    /// <summary>Keys come from what other players made. None may choose another file of the host.</summary>
    private static bool StaysInFolder(string name) =>
        name.IndexOfAny(['?', '#', '\\']) < 0 && !Uri.UnescapeDataString(name).Split('/', '\\').Contains("..");
}
