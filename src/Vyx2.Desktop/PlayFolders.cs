namespace Vyx2.Desktop;

/// <summary>The folders for the files of this run. A folder that cannot be written to is replaced by a temporary one, so the player can play.</summary>
internal sealed class PlayFolders : IDisposable
{
    private readonly List<string> temporary = [];

    public PlayFolders(string data, string cache)
    {
        Data = Writable(data);
        Unwritable = Data == data ? null : data;
        Cache = Writable(cache);
    }

    public string Data { get; }

    /// <summary>The data folder that was replaced by a temporary one; null if it can be written to.</summary>
    public string? Unwritable { get; }

    public string Cache { get; }

    public void Dispose()
    {
        foreach (var folder in temporary)
            Directory.Delete(folder, recursive: true);
    }

    /// <summary>Others who use this computer must not read unfinished work in a folder that was chosen outside the player's own.</summary>
    private static void Create(string folder)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(folder);
        else
            Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    private string Writable(string folder)
    {
        try
        {
            Create(folder);
            using var trial = new FileStream(Path.Combine(folder, Path.GetRandomFileName()), FileMode.CreateNew, FileAccess.Write, FileShare.None, 1, FileOptions.DeleteOnClose);
            return folder;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The game cannot write to {folder} and forgets at its end what it would keep there: {e.Message}");
            temporary.Add(Directory.CreateTempSubdirectory("vyx2-").FullName);
            return temporary[^1];
        }
    }
}
