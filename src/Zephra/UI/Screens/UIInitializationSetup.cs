namespace Zephra.UI;

/// <summary>The part of the start-up that prepares opening screens by id.</summary>
public static class UIInitializationSetup
{
    public static void Initialize() => UIResourceIdMap.Load();
}
