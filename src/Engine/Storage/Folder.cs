namespace Engine.Storage;

/// <summary>One of the program's own folders. File keys may come from outside, so no key can lead out of the folder.</summary>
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

    /// <summary>The full path of a key such as "looks/12.png". Throws if the key leads out of the folder.</summary>
    public string PathOf(string key) =>
        TryPathOf(key, out var path) ? path : throw new ArgumentException($"\"{key}\" does not name a file of this folder.", nameof(key));

    public bool TryPathOf(string key, out string path)
    {
        path = "";
        if (string.IsNullOrWhiteSpace(key) || key.Contains('\0'))
            return false;

        // Both kinds of slashes separate folder names, so that a key means the same on every system.
        var parts = key.Split('/', '\\');
        if (Path.IsPathRooted(key) || Array.Exists(parts, part => part is ".." || part.Contains(':')))
            return false;

        var full = Path.GetFullPath(Path.Combine(Root, Path.Combine(parts)));
        if (!full.StartsWith(start, PathComparison))
            return false;

        path = full;
        return true;
    }

    /// <summary>The full path of a key, for writing; the folder that will contain the file is created if necessary.</summary>
    public string PathToWrite(string key)
    {
        var path = PathOf(key);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        return path;
    }
}
