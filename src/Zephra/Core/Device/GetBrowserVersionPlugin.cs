namespace Zephra.Core;

public static class GetBrowserVersionPlugin
{
    /// <summary>The name of the browser that runs the game. The game runs without a browser, so there is none.</summary>
    public static string GetBrowserName() => "N/A";
}
