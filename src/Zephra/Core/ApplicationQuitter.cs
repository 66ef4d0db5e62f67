namespace Zephra.Core;

public static class ApplicationQuitter
{
    /// <summary>Ends the program in the platform's own way; on a phone it only goes into the background.</summary>
    public static void Quit() => App.Platform.Quit();
}
