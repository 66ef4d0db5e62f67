namespace Zephra.Assets;

/// <summary>Describes an asset that is asked for by name, since no catalogue may list it.</summary>
internal sealed class CatalogLoadBlindData(string key, string extension, string[]? dependencies)
{
    public string Key => key;

    public string Extension => extension;

    /// <summary>The names of all bundles that are needed; the first contains the asset.</summary>
    public IReadOnlyList<string> Dependencies { get; } = [key, .. dependencies ?? []];

    public override string ToString() => key;
}
