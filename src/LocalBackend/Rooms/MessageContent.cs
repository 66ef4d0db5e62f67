using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>Reads values from a player's message. If a value has the wrong type, the whole message is ignored.</summary>
internal static class MessageContent
{
    public static string Text(this JObject content, string key) => content[key] is JValue { Value: string text } ? text : throw new MalformedMessage();

    public static int Number(this JObject content, string key) =>
        content[key] is JValue { Value: long number and >= int.MinValue and <= int.MaxValue } ? (int)number : throw new MalformedMessage();

    public static bool Flag(this JObject content, string key) => content[key] is JValue { Value: true };
}
