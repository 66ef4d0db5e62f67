using System.ComponentModel;
using System.Diagnostics;

namespace Engine.Desktop;

/// <summary>
/// Opens links with the desktop's own tool. The windowing library would start the same tool,
/// but never learn that no browser was found.
/// </summary>
internal static class LinuxLinks
{
    /// <summary>How long to wait for the tool to report an error. It may keep running for as long as the browser does.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    public static async Task<bool> Open(string link)
    {
        try
        {
            // The browser must not write to the game's console.
            using var tool = Process.Start("/bin/sh", ["-c", "exec xdg-open \"$1\" > /dev/null 2>&1", "sh", link]);
            using var patience = new CancellationTokenSource(Patience);
            await tool.WaitForExitAsync(patience.Token);
            if (tool.ExitCode == 0)
                return true;

            Log.Warning($"The link could not be opened: xdg-open has ended with {tool.ExitCode}");
            return false;
        }
        catch (OperationCanceledException)
        {
            return true;
        }
        catch (Win32Exception e)
        {
            Log.Exception(e, "The link could not be opened");
            return false;
        }
    }
}
