namespace Zephra.UI;

/// <summary>The start-up step that makes it possible to open screens by id.</summary>
public static class UIInitializationSetup
{
    public static void Initialize()
    {
        // Templates refer to fonts by name and may be read before any style has registered them.
        StyleFonts.Register();
        UIResourceIdMap.Load();
    }
}
