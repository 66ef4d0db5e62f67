using Zephra.Assets;

namespace Vyx2.Startup;

/// <summary>Finds out why the game cannot store anything on this machine.</summary>
public static class StorageProblem
{
    private const string DiskFull = "VYX2_START_DISK_FULL";
    private const int RoomToPlay = 4 << 20;

    /// <summary>The longest path of a folder in which the database can work. The database appends file names to it.</summary>
    private const int LongestPath = 470;

    /// <summary>Tries to write to a folder. Gives null if there is enough room to play, if need be without the kept pictures.</summary>
    public static StartProblem? Find(string folder)
    {
        if (Try(folder) is not { } problem)
            return null;
        if (problem.Text != DiskFull)
            return problem;

        TextureCache.Clear();
        return Try(folder);
    }

    /// <summary>Gives the reason why the files in a folder could not be opened.</summary>
    public static StartProblem Explain(string folder) =>
        Find(folder) ?? new StartProblem(ReasonIn(folder), Shorten(folder));

    /// <summary>Shortens a long path to its beginning and its end, so that it fits on the screen.</summary>
    public static string Shorten(string path) => path.Length > 70 ? $"{path[..25]}…{path[^44..]}" : path;

    private static StartProblem? Try(string folder)
    {
        var text = ReasonIn(folder);
        try
        {
            using var trial = new FileStream(
                Path.Combine(folder, Path.GetRandomFileName()), FileMode.CreateNew, FileAccess.Write, FileShare.None, bufferSize: 0, FileOptions.DeleteOnClose);

            // Creating the empty file has worked. If writing now fails, the disk is full.
            text = DiskFull;
            trial.Write(new byte[RoomToPlay]);
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The game cannot write to {folder}: {e.Message}");
            return new StartProblem(text, Shorten(folder));
        }
    }

    private static string ReasonIn(string folder) => folder.Length > LongestPath ? "VYX2_START_LONG_PATH" : "VYX2_START_FILES";
}
