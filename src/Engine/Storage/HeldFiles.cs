namespace Engine.Storage;

/// <summary>Deals with files that another program locks for a moment, as virus scanners do with new files.</summary>
public static class HeldFiles
{
    private const int Attempts = 30;
    private const int AccessDenied = 5;
    private const int SharingViolation = 32;
    private const int LockViolation = 33;
    private const int LockedOnLinux = 11;
    private const int LockedOnMac = 35;

    private static readonly TimeSpan BetweenAttempts = TimeSpan.FromMilliseconds(100);

    /// <summary>Runs work on files, and repeats it for some seconds if another program locks one of them.</summary>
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
