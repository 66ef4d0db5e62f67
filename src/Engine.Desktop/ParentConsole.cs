using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Lets a program with a window write to the console from which it was started. On Windows, it has no console of its own.</summary>
public static partial class ParentConsole
{
    private const uint OfParent = uint.MaxValue;

    /// <summary>Must be called before anything is written.</summary>
    public static void Use()
    {
        if (OperatingSystem.IsWindows())
            AttachConsole(OfParent);
    }

    /// <summary>Lets go of that console, because closing its window ends all programs that use it. What was redirected is still written.</summary>
    public static void Leave()
    {
        if (!OperatingSystem.IsWindows())
            return;

        if (!Console.IsOutputRedirected)
            Console.SetOut(TextWriter.Null);
        if (!Console.IsErrorRedirected)
            Console.SetError(TextWriter.Null);
        FreeConsole();
    }

    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool FreeConsole();

    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(uint process);
}
