namespace Zephra.Core;

public static class ApplicationUtils
{
    /// <summary>The asset service's folder with the files for this platform. Linux uses those for Windows.</summary>
    public static string PlatformString => Platform.OSName switch
    {
        "android" or "chromebook" => "android",
        "ios" => "ios",
        "mac-desktop" => "osx",
        _ => "windows",
    };
}
