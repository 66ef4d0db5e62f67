using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Skeletons;

/// <summary>
/// Keeps memory for one large atlas ready. A figure that is being dressed needs a new atlas at every
/// click, and the first access to twelve new megabytes can take ten times as long as painting them.
/// </summary>
internal static class AtlasMemory
{
    private const int Large = 4 << 20;
    private const int Largest = 2048 * 2048 * 4;

    /// <summary>
    /// The delay before new spare memory is prepared. By then, the atlas that was replaced has
    /// usually returned its memory for reuse.
    /// </summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(0.5);

    private static nint spare;

    public static SKBitmap Clear(SKImageInfo info)
    {
        var bitmap = new SKBitmap();
        if (info.BytesSize is >= Large and <= Largest)
            bitmap.InstallPixels(info, Take(), info.RowBytes, static (memory, _) => Keep(memory));
        else if (!bitmap.TryAllocPixels(info))
            throw new InsufficientMemoryException($"An atlas of {info.Width} x {info.Height} pixels does not fit.");

        bitmap.Erase(SKColors.Empty);
        return bitmap;
    }

    /// <summary>Allocates the spare memory if there is none. May run on any thread.</summary>
    public static unsafe void PrepareSpare()
    {
        if (Volatile.Read(ref spare) != 0)
            return;

        var memory = Marshal.AllocHGlobal(Largest);
        NativeMemory.Clear((void*)memory, Largest);
        Keep(memory);
    }

    private static nint Take()
    {
        var memory = Interlocked.Exchange(ref spare, 0);
        _ = PrepareSpareLater();
        return memory != 0 ? memory : Marshal.AllocHGlobal(Largest);
    }

    private static async Task PrepareSpareLater()
    {
        await Task.Delay(Patience).ConfigureAwait(false);
        PrepareSpare();
    }

    private static void Keep(nint memory) => Marshal.FreeHGlobal(Interlocked.Exchange(ref spare, memory));
}
