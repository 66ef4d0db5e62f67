using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Lets the memory of pictures go back to the system with them. Many threads decode pictures, and the allocator of Linux
/// would keep the holes that each leaves behind: some rooms later the program would be three times as large.
/// </summary>
internal static partial class PictureMemory
{
    /// <summary>From this many bytes on, memory comes straight from the system and goes straight back.</summary>
    private const int LargeBytes = 256 * 1024;

    private const int SmallestMapping = -3;

    public static void GiveBack()
    {
        if (!OperatingSystem.IsLinux())
            return;

        try
        {
            SetAllocator(SmallestMapping, LargeBytes);
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            // Other libraries than the usual one have no such habit, and nothing to set.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetAllocator(int setting, int value);
}
