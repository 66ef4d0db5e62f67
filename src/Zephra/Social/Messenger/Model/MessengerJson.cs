namespace Zephra.Social;

/// <summary>Reads values from the JSON of conversations and messages.</summary>
internal static class MessengerJson
{
    /// <summary>Gives an empty string if the key is missing, and null if its value is null.</summary>
    public static string? Text(this Dictionary<string, object?> json, string key)
    {
        json.TryGetString(key, out var text, "");
        return text;
    }

    public static DateTime Time(this Dictionary<string, object?> json, string key) => json.TryGetUTCDateTime(key, out var time) ? time : DateTime.MinValue;

    public static int Number(this Dictionary<string, object?> json, string key) => json.TryGetInt(key, out var number) ? number : 0;

    public static Dictionary<string, object?> AsObject(object? element) => (Dictionary<string, object?>)element!;
}
