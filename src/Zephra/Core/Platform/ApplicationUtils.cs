namespace Zephra.Core;

public static class ApplicationUtils
{
    /// <summary>The folder of the asset service that has the files for this machine; Linux shares those of Windows.</summary>
    public static string PlatformString => Platform.OSName switch
    {
        "android" or "chromebook" => "android",
        "ios" => "ios",
        "mac-desktop" => "osx",
        _ => "windows",
    };
}
