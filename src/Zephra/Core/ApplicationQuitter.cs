namespace Zephra.Core;

public static class ApplicationQuitter
{
    /// <summary>Ends the program the way that the machine expects; a phone would only put it into the background.</summary>
    public static void Quit() => App.Platform.Quit();
}
