namespace ContentPacker;

/// <summary>One file of the content folder; its path uses "/" everywhere.</summary>
internal sealed record ContentFile(string Path, byte[] Bytes)
{
    /// <summary>The files of what lies below a folder of this name are fetched by key alone and stand in no catalogue.</summary>
    private const string ItemsFolder = "items";

    private static readonly string[] NoAssets = ["fonts", "pictures", "seed", TextFiles.Folder];

    public string Name => Path[(Path.LastIndexOf('/') + 1)..];

    public string Folder => Path[..Path.LastIndexOf('/')];

    /// <summary>The name up to its first dot.</summary>
    public string Key => Name.Split('.')[0];

    public string Ending => Name[Key.Length..];

    /// <summary>Whether the asset service hands it out.</summary>
    public bool IsHandedOut => !NoAssets.Contains(Path.Split('/')[0]);

    public bool IsItem => Folder.Split('/').Contains(ItemsFolder);

    /// <summary>All assets, in an order that does not depend on the machine.</summary>
    public static IReadOnlyList<ContentFile> ReadAssets(string contentFolder) =>
    [
        .. Directory.EnumerateFiles(contentFolder, "*", SearchOption.AllDirectories)
            .Select(file => System.IO.Path.GetRelativePath(contentFolder, file).Replace('\\', '/'))
            .Where(IsAsset)
            .Order(StringComparer.Ordinal)
            .Select(path => new ContentFile(path, File.ReadAllBytes(System.IO.Path.Combine(contentFolder, path)))),
    ];

    private static bool IsAsset(string path)
    {
        var parts = path.Split('/');
        return parts.Length > 1 && !NoAssets.Contains(parts[0]) && !GeneratedContent.IsSourceFolder(parts[0]) &&
            !path.EndsWith(".md", StringComparison.Ordinal) && !parts[^1].StartsWith('.');
    }
}
