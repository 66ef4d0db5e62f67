using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Lets the memory of pictures go back to the system with them. Many threads decode pictures, and the allocator of Linux
/// would keep the holes that each leaves behind: some rooms later the program would be three times as large.
/// </summary>
public static partial class PictureMemory
{
    /// <summary>From this many bytes on, memory comes straight from the system and goes straight back.</summary>
    private const int LargeBytes = 256 * 1024;

    private const int SmallestMapping = -3;

    /// <summary>By then the collector, which works beside the frames, is through.</summary>
    private static readonly TimeSpan CollectorsTime = TimeSpan.FromSeconds(2);

    /// <summary>Finds the pictures that nobody holds any more. They are small objects with much behind them, of which the collector knows nothing.</summary>
    public static void Collect()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        _ = GiveBackLater();

        static async Task GiveBackLater()
        {
            await Task.Delay(CollectorsTime).ConfigureAwait(false);
            OnLinux(static () => GiveBackHoles(0));
        }
    }

    internal static void PrepareAllocator() => OnLinux(static () => SetAllocator(SmallestMapping, LargeBytes));

    private static void OnLinux(Func<int> call)
    {
        if (!OperatingSystem.IsLinux())
            return;

        try
        {
            call();
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            // Other libraries than the usual one have no such habits, and nothing to set.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetAllocator(int setting, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int GiveBackHoles(nint kept);
}
