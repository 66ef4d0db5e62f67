using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Returns the memory of unused pictures to the system. Many threads decode pictures, and the memory allocator of Linux
/// keeps the gaps that each of them leaves: without this, the program would be three times as large after some rooms.
/// </summary>
public static partial class PictureMemory
{
    /// <summary>Blocks of at least this many bytes are taken directly from the system and returned to it as soon as they are freed.</summary>
    private const int LargeBytes = 256 * 1024;

    private const int SmallestMapping = -3;

    /// <summary>The time in which the garbage collector, which runs in the background, has usually finished.</summary>
    private static readonly TimeSpan CollectorsTime = TimeSpan.FromSeconds(2);

    /// <summary>Whether several games run in this process. Each collection stops them all, so whoever runs them sees to one for all.</summary>
    public static bool IsShared { get; set; }

    /// <summary>
    /// Starts the garbage collector to free pictures that nobody uses any more. It sees only
    /// their small objects, not the large memory behind them, and would start too late by itself.
    /// </summary>
    public static void Collect()
    {
        if (IsShared)
            return;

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
            // Other C libraries than the usual one keep no such gaps and lack these functions.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetAllocator(int setting, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int GiveBackHoles(nint kept);
}
