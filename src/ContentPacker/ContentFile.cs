namespace ContentPacker;

/// <summary>One file of the content folder. Its path uses "/" on every system.</summary>
internal sealed record ContentFile(string Path, byte[] Bytes)
{
    /// <summary>Assets in a folder of this name are fetched by key alone and are not listed in the catalogue.</summary>
    private const string ItemsFolder = "items";

    private static readonly string[] NoAssets = ["fonts", "pictures", "seed", TextFiles.Folder];

    /// <summary>The file that a person wrote. It differs from the path only if the lines of both are the same.</summary>
    public string Source { get; init; } = Path;

    public string Name => Path[(Path.LastIndexOf('/') + 1)..];

    public string Folder => Path[..Path.LastIndexOf('/')];

    /// <summary>The name up to its first dot.</summary>
    public string Key => Name.Split('.')[0];

    public string Ending => Name[Key.Length..];

    /// <summary>Whether the asset service hands it out.</summary>
    public bool IsHandedOut => !NoAssets.Contains(Path.Split('/')[0]);

    public bool IsItem => Folder.Split('/').Contains(ItemsFolder);

    /// <summary>Reads all assets except those that are generated from other files.</summary>
    public static IEnumerable<ContentFile> ReadAssets(string contentFolder)
    {
        var tags = new TagWords(contentFolder);
        return Find(contentFolder, "", "").Where(IsAsset).Select(path => tags.Resolve(Read(contentFolder, path)));
    }

    public static IEnumerable<ContentFile> ReadAll(string contentFolder, string folder, string ending) => Find(contentFolder, folder, ending).Select(path => Read(contentFolder, path));

    public static ContentFile Read(string contentFolder, string path) => new(path, File.ReadAllBytes(System.IO.Path.Combine(contentFolder, path)));

    /// <summary>Lists paths in the same order on every machine.</summary>
    private static IEnumerable<string> Find(string contentFolder, string folder, string ending)
    {
        var place = System.IO.Path.Combine(contentFolder, folder);
        return (Directory.Exists(place) ? Directory.EnumerateFiles(place, $"*{ending}", SearchOption.AllDirectories) : [])
            .Select(file => System.IO.Path.GetRelativePath(contentFolder, file).Replace('\\', '/'))
            .Order(StringComparer.Ordinal);
    }

    private static bool IsAsset(string path)
    {
        var parts = path.Split('/');
        return parts.Length > 1 && !NoAssets.Contains(parts[0]) && !GeneratedContent.IsSource(path) &&
            !path.EndsWith(".md", StringComparison.Ordinal) && !parts[^1].StartsWith('.');
    }
}
