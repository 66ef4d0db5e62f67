using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// Keeps a folder for one running program. Who starts a second one is shown the window of the first: the second leaves a file
/// in the folder, which the first takes away when it has come to the front.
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
    /// Brings the window to the front and says so with <see cref="Answer"/>. None while there is no window, which comes by itself.
    /// Happens on another thread.
    /// </summary>
    internal Action? Called { get; set; }

    /// <returns>False while another program has the folder. Where no files can be locked, each has it.</returns>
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

    /// <summary>Has the program that has the folder show its window.</summary>
    /// <param name="patience">How long it may take to react. If it ends meanwhile, the folder is taken.</param>
    /// <returns>False if it did not react, or has ended.</returns>
    public bool ShowOther(TimeSpan patience)
    {
        // Only a program that was just started by hand may give away the front.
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

    /// <summary>Says that the window is at the front.</summary>
    /// <returns>False if nobody has asked for it.</returns>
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
            // A virus scanner may hold it for a moment. The next glance finds it again.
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
