namespace Zephra.Core;

public static class TextAssetExtensions
{
    /// <summary>Gives an empty object for a missing or empty file, and null for one that holds no JSON object.</summary>
    public static Dictionary<string, object?>? AsJson(this TextAsset? textAsset) =>
        textAsset.OrNull() is { Text.Length: > 0 } file ? JsonText.ReadObject(file.Text) : [];
}
