using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// Reserves a folder for one running program. If the program is started a second time, the second process
/// creates a file in the folder. The first one then brings its window to the front and deletes the file.
/// </summary>
public sealed partial class FolderClaim : IDisposable
{
    private const uint AnyProgram = uint.MaxValue;

    private static readonly TimeSpan Glance = TimeSpan.FromMilliseconds(100);

    private readonly string claimFile;
    private readonly string callFile;
    private readonly Timer glances;
    private FileStream? claim;

    public FolderClaim(string folder)
    {
        claimFile = Path.Combine(folder, "running");
        callFile = Path.Combine(folder, "show-window");
        glances = new Timer(_ => Look());
    }

    /// <summary>
    /// Must bring the window to the front and call <see cref="Answer"/>. Null as long as there is
    /// no window, because it will appear by itself. Called on another thread.
    /// </summary>
    internal Action? Called { get; set; }

    /// <returns>False if another program has reserved the folder. If the system cannot lock files, every program gets the folder.</returns>
    public bool TryTake()
    {
        if (claim is not null)
            return true;

        try
        {
            claim = new FileStream(claimFile, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException) when (File.Exists(claimFile))
        {
            return false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return true;
        }

        Answer();
        glances.Change(Glance, Glance);
        return true;
    }

    /// <summary>Asks the program that has reserved the folder to show its window.</summary>
    /// <param name="patience">How long to wait for a reaction. If the program ends meanwhile, this one reserves the folder.</param>
    /// <returns>False if the other program did not react or has ended.</returns>
    public bool ShowOther(TimeSpan patience)
    {
        // Windows lets only a program that the player has just started pass on the right to come to the front.
        if (OperatingSystem.IsWindows())
            AllowSetForegroundWindow(AnyProgram);
        File.WriteAllBytes(callFile, []);
        for (var end = DateTime.UtcNow + patience; DateTime.UtcNow < end; Thread.Sleep(Glance))
        {
            if (TryTake())
                return false;
            if (!File.Exists(callFile))
                return true;
        }

        Answer();
        return false;
    }

    /// <summary>Confirms that the window is at the front, by deleting the other process's file.</summary>
    /// <returns>False if nobody has asked for the window.</returns>
    internal bool Answer()
    {
        try
        {
            var isAsked = File.Exists(callFile);
            File.Delete(callFile);
            return isAsked;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // A virus scanner may lock the file for a moment. The next check will find it again.
            return true;
        }
    }

    public void Dispose()
    {
        glances.Dispose();
        claim?.Dispose();
    }

    private void Look()
    {
        if (!File.Exists(callFile))
            return;

        if (Called is { } called)
            called();
        else
            Answer();
    }

    [LibraryImport("user32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AllowSetForegroundWindow(uint process);
}
