using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>Reads a player's message, and drops it where a value is not what it must be.</summary>
internal static class MessageContent
{
    public static string Text(this JObject content, string key) => content[key] is JValue { Value: string text } ? text : throw new MalformedMessage();

    public static int Number(this JObject content, string key) =>
        content[key] is JValue { Value: long number and >= int.MinValue and <= int.MaxValue } ? (int)number : throw new MalformedMessage();

    public static bool Flag(this JObject content, string key) => content[key] is JValue { Value: true };
}
