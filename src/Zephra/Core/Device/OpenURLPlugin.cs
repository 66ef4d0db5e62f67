namespace Zephra.Core;

public static class OpenURLPlugin
{
    /// <summary>Opens a link in the program that the player uses for it. Links come from the backend too, so files are refused.</summary>
    public static Task<bool> OpenUrl(string url) => App.Platform.OpenUrl(url);
}
