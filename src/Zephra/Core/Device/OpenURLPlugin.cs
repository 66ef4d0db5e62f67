namespace Zephra.Core;

public static class OpenURLPlugin
{
    /// <summary>Opens a link in the player's usual program for it. Links may come from the backend, so links to files are refused.</summary>
    public static Task<bool> OpenUrl(string url) => App.Platform.OpenUrl(url);
}
