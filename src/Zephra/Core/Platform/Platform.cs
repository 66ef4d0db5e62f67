namespace Zephra.Core;

public static class Platform
{
    /// <summary>The name of this platform, as the backend and analytics know it.</summary>
    public static string OSName => App.Platform.Name;

    public static bool IsMobile => OSName is "android" or "ios";

    /// <summary>Whether the program comes from a store that offers the newest version.</summary>
    public static bool SupportsForceUpdate() => IsMobile;
}
