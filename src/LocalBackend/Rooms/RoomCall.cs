using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>A message from a player in a room. Its content is never passed on as a whole; each value is read and checked.</summary>
internal sealed partial record RoomCall(Room Room, RoomUser User, JObject Content, DateTimeOffset Now)
{
    private const double Farthest = 1000;
    private const int MostNames = 16;

    public string Text(string key) => Content.Text(key);

    public int Number(string key) => Content.Number(key);

    public bool Flag(string key) => Content.Flag(key);

    /// <summary>Reads the name of a mood, an animation or the like; returns null if it is missing.</summary>
    public string? Name(string key) => NameOf(Content[key]);

    public string[]? Names(string key) => Content[key] is JArray names ? [.. names.Take(MostNames).Select(NameOf).OfType<string>()] : null;

    /// <summary>Reads a direction: 1 for left or 2 for right. Anything else gives null.</summary>
    public int? Direction() => Content["direction"] is JValue { Value: long direction and (1 or 2) } ? (int)direction : null;

    public JObject Position() => Content["position"] is JObject place
        ? new JObject { ["x"] = Coordinate(place["x"]), ["y"] = Coordinate(place["y"]), ["z"] = Coordinate(place["z"]) }
        : throw new MalformedMessage();

    public void Answer(string type, JObject content) => User.Send(type, content);

    /// <summary>Tells the other players about something that the sender's client has already shown.</summary>
    public void TellOthers(string type, JObject? content = null) => Room.SendToOthers(User, type, Signed(content));

    /// <summary>Sends text or pictures to the other players, except those who have blocked the sender.</summary>
    public void TellOthersExcept(List<string> blockers, string type, JObject content) => Room.SendToOthers(User, type, Signed(content), blockers);

    public void TellAll(string type, JObject? content = null) => Room.SendToAll(type, Signed(content));

    private JObject Signed(JObject? content)
    {
        content ??= [];
        content["sessionId"] = User.SessionId;
        return content;
    }

    private static double Coordinate(JToken? value) =>
        value is JValue { Value: long or double } && Math.Abs((double)value) <= Farthest ? (double)value : throw new MalformedMessage();

    private static string? NameOf(JToken? value) => value switch
    {
        null or JValue { Value: null } => null,
        JValue { Value: string name } when NamePattern().IsMatch(name) && !name.Contains("..") => name,
        _ => throw new MalformedMessage(),
    };

    [GeneratedRegex(@"^[A-Za-z0-9_ ./-]{0,80}\z")]
    private static partial Regex NamePattern();
}
