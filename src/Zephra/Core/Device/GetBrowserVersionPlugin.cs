namespace Zephra.Core;

public static class GetBrowserVersionPlugin
{
    /// <summary>The name of the browser around the game, which has none.</summary>
    public static string GetBrowserName() => "N/A";
}
