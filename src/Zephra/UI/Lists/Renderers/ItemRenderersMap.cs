namespace Zephra.UI;

/// <summary>Leads from the name of a renderer to its place in a list of names and back.</summary>
public static class ItemRenderersMap
{
    /// <summary>Empty for a place that the list does not have.</summary>
    public static string GetByIndex(int choiceIndex, string[] arrayStrings) =>
        (uint)choiceIndex < (uint)arrayStrings.Length ? arrayStrings[choiceIndex] : "";

    /// <summary>-1 for a name that the list does not have.</summary>
    public static int GetIndexByName(string rendererName, string[] arrayStrings) => Array.IndexOf(arrayStrings, rendererName);
}
