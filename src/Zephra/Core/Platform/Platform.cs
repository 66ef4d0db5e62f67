namespace Zephra.Core;

public static class Platform
{
    /// <summary>This machine's kind, as the backend and the analytics know it.</summary>
    public static string OSName => App.Platform.Name;

    public static bool IsMobile => OSName is "android" or "ios";

    /// <summary>Whether the program comes from a store that has its newest version.</summary>
    public static bool SupportsForceUpdate() => IsMobile;
}
