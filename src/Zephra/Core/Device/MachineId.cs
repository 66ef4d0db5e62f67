using Microsoft.Win32;

namespace Zephra.Core;

/// <summary>The id that the operating system has given this machine.</summary>
internal static class MachineId
{
    private const string LinuxFile = "/etc/machine-id";
    private const string WindowsKey = @"HKEY_LOCAL_MACHINE\SOFTWARE\Microsoft\Cryptography";

    /// <summary>Null if the system has no id or does not let the program read it.</summary>
    public static string? Value { get; } = Read() is { Length: > 0 } id ? id : null;

    private static string? Read()
    {
        try
        {
            if (OperatingSystem.IsWindows())
                return Registry.GetValue(WindowsKey, "MachineGuid", null) as string;

            return File.Exists(LinuxFile) ? File.ReadAllText(LinuxFile).Trim() : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or System.Security.SecurityException)
        {
            return null;
        }
    }
}
