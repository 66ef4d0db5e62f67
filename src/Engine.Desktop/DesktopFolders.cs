namespace Engine.Desktop;

/// <summary>The folders in which programs keep files of the current user.</summary>
public static class DesktopFolders
{
    private static string Local =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    public static string Data(string program) => Path.Combine(Local, program);

    /// <summary>The folder for files that the player may delete at any time.</summary>
    public static string Cache(string program)
    {
        if (OperatingSystem.IsWindows())
            return Path.Combine(Local, program, "cache");

        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile, Environment.SpecialFolderOption.DoNotVerify);
        if (OperatingSystem.IsMacOS())
            return Path.Combine(home, "Library", "Caches", program);

        var chosen = Environment.GetEnvironmentVariable("XDG_CACHE_HOME");
        return Path.Combine(Path.IsPathRooted(chosen) ? chosen : Path.Combine(home, ".cache"), program);
    }
}
