namespace Vyx2.Startup;

/// <summary>Why the game cannot keep anything on this machine.</summary>
/// <param name="Text">The key of the words for the player.</param>
/// <param name="Folder">As he is shown it.</param>
public sealed record StorageProblem(string Text, string Folder)
{
    private const int RoomToPlay = 4 << 20;

    /// <summary>The database takes no longer path, and adds some names to this one.</summary>
    private const int LongestPath = 470;

    private static readonly StaticState<StorageProblem?> Current = new(static () => null);

    /// <summary>Set before the start, which then ends in the error scene.</summary>
    public static StorageProblem? Found
    {
        get => Current.Value;
        set => Current.Value = value;
    }

    /// <summary>None where there is room to play.</summary>
    public static StorageProblem? Find(string folder)
    {
        var text = ReasonIn(folder);
        try
        {
            using var trial = new FileStream(
                Path.Combine(folder, Path.GetRandomFileName()), FileMode.CreateNew, FileAccess.Write, FileShare.None, bufferSize: 0, FileOptions.DeleteOnClose);

            // A full disk still takes an empty file.
            text = "VYX2_START_DISK_FULL";
            trial.Write(new byte[RoomToPlay]);
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The game cannot write to {folder}: {e.Message}");
            return new StorageProblem(text, Shorten(folder));
        }
    }

    /// <summary>For a folder whose files could not be opened.</summary>
    public static StorageProblem Explain(string folder) =>
        Find(folder) ?? new StorageProblem(ReasonIn(folder), Shorten(folder));

    /// <summary>Keeps a path readable on the screen by its two ends.</summary>
    public static string Shorten(string path) => path.Length > 70 ? $"{path[..25]}…{path[^44..]}" : path;

    private static string ReasonIn(string folder) => folder.Length > LongestPath ? "VYX2_START_LONG_PATH" : "VYX2_START_FILES";
}
