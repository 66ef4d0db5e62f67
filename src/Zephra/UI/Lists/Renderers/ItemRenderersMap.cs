namespace Zephra.UI;

/// <summary>Converts between the names of renderers and their indexes in an array of names.</summary>
public static class ItemRenderersMap
{
    /// <summary>Returns an empty text if the index is out of range.</summary>
    public static string GetByIndex(int choiceIndex, string[] arrayStrings) =>
        (uint)choiceIndex < (uint)arrayStrings.Length ? arrayStrings[choiceIndex] : "";

    /// <summary>Returns -1 if the array does not contain the name.</summary>
    public static int GetIndexByName(string rendererName, string[] arrayStrings) => Array.IndexOf(arrayStrings, rendererName);
}
