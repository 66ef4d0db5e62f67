namespace Zephra.Core;

public static class TextAssetExtensions
{
    /// <summary>Reads the JSON object in a file. A missing or empty file gives an empty object, any other content null.</summary>
    public static Dictionary<string, object?>? AsJson(this TextAsset? textAsset) =>
        textAsset.OrNull() is { Text.Length: > 0 } file ? JsonText.ReadObject(file.Text) : [];
}
