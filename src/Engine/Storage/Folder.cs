namespace Engine.Storage;

/// <summary>A folder of the program's own. Keys may come from outside, so none of them leads out of it.</summary>
public sealed class Folder
{
    private static readonly StringComparison PathComparison =
        OperatingSystem.IsWindows() ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal;

    private readonly string start;

    public Folder(string root)
    {
        Root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(root));
        start = Path.EndsInDirectorySeparator(Root) ? Root : Root + Path.DirectorySeparatorChar;
    }

    public string Root { get; }

    /// <summary>The full path of a key such as "looks/12.png"; a key that leaves the folder is refused.</summary>
    public string PathOf(string key) =>
        TryPathOf(key, out var path) ? path : throw new ArgumentException($"\"{key}\" does not name a file of this folder.", nameof(key));

    public bool TryPathOf(string key, out string path)
    {
        path = "";
        if (string.IsNullOrWhiteSpace(key) || key.Contains('\0'))
            return false;

        // Separators of either kind divide, so that a key means the same on every machine.
        var parts = key.Split('/', '\\');
        if (Path.IsPathRooted(key) || Array.Exists(parts, part => part is ".." || part.Contains(':')))
            return false;

        var full = Path.GetFullPath(Path.Combine(Root, Path.Combine(parts)));
        if (!full.StartsWith(start, PathComparison))
            return false;

        path = full;
        return true;
    }

    /// <summary>The path of a key whose own folder exists after the call.</summary>
    public string PathToWrite(string key)
    {
        var path = PathOf(key);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        return path;
    }
}
