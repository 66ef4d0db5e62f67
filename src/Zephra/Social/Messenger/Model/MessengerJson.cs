namespace Zephra.Social;

/// <summary>How the values of conversations and messages are read.</summary>
internal static class MessengerJson
{
    /// <summary>Empty where the key is missing, null where its value is.</summary>
    public static string? Text(this Dictionary<string, object?> json, string key)
    {
        json.TryGetString(key, out var text, "");
        return text;
    }

    public static DateTime Time(this Dictionary<string, object?> json, string key) => json.TryGetUTCDateTime(key, out var time) ? time : DateTime.MinValue;

    public static int Number(this Dictionary<string, object?> json, string key) => json.TryGetInt(key, out var number) ? number : 0;

    public static Dictionary<string, object?> AsObject(object? element) => (Dictionary<string, object?>)element!;
}
