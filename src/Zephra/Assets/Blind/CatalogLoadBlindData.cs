namespace Zephra.Assets;

/// <summary>Names an asset that no catalogue lists.</summary>
internal sealed class CatalogLoadBlindData(string key, string extension, string[]? dependencies)
{
    public string Key => key;

    public string Extension => extension;

    /// <summary>The bundles that are needed; the first has the asset.</summary>
    public IReadOnlyList<string> Dependencies { get; } = [key, .. dependencies ?? []];

    public override string ToString() => key;
}
