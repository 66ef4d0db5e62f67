namespace Engine.Storage;

/// <summary>Waits for files that another program holds for a moment, as a virus scanner does with new ones.</summary>
public static class HeldFiles
{
    private const int Attempts = 30;
    private const int AccessDenied = 5;
    private const int SharingViolation = 32;
    private const int LockViolation = 33;
    private const int LockedOnLinux = 11;
    private const int LockedOnMac = 35;

    private static readonly TimeSpan BetweenAttempts = TimeSpan.FromMilliseconds(100);

    /// <summary>Does something with files, again for some seconds while another program is in the way.</summary>
    public static async Task<T> Use<T>(Func<T> work)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                return work();
            }
            catch (Exception e) when (attempt < Attempts && IsHeld(e))
            {
                await Task.Delay(BetweenAttempts).ConfigureAwait(false);
            }
        }
    }

    private static bool IsHeld(Exception e) => (e.HResult & 0xFFFF) switch
    {
        AccessDenied or SharingViolation or LockViolation => OperatingSystem.IsWindows(),
        LockedOnLinux => OperatingSystem.IsLinux(),
        LockedOnMac => OperatingSystem.IsMacOS(),
        _ => false,
    };
}
