namespace Zephra.UI;

/// <summary>The part of the start-up that prepares opening screens by id.</summary>
public static class UIInitializationSetup
{
    public static void Initialize()
    {
        // Templates name fonts too, and may be read before any style is.
        StyleFonts.Register();
        UIResourceIdMap.Load();
    }
}
