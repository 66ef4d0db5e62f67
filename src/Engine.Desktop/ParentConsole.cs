using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>On Windows a program with a window has no console of its own, but can write to the one that it was started from.</summary>
public static partial class ParentConsole
{
    private const uint OfParent = uint.MaxValue;

    /// <summary>Has to come before the first word that is written.</summary>
    public static void Use()
    {
        if (OperatingSystem.IsWindows())
            AttachConsole(OfParent);
    }

    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(uint process);
}
