using System.Text.RegularExpressions;
using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Rewards;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>Lines of those who may chat reach the room through the filter.</summary>
internal sealed partial class RoomChat(WordFilter filter, Levels levels) : IRoomFeature
{
    /// <summary>What the field takes, and room for a last word that became an emoji.</summary>
    private const int LongestLine = 160;

    public void Map(RoomMessages messages) => messages.On(RoomMessage.Chat, Read, Say);

    /// <summary>As one line, or a player could fill the screen with a bubble.</summary>
    private static string Tidy(string text)
    {
        if (text.Length > LongestLine)
            text = text[..(char.IsLowSurrogate(text[LongestLine]) ? LongestLine - 1 : LongestLine)];
        return LineBreaks().Replace(text, " ");
    }

    private static void Say(RoomCall call, Line? line)
    {
        if (line is null)
            return;

        call.Answer(RoomMessage.OwnChatLine, Describe(call.User, line, quoted: line.Written));
        call.TellOthers(RoomMessage.ChatLine, Describe(call.User, line, quoted: line.Cleaned));
    }

    /// <summary>Only the writer learns which words were held back.</summary>
    private static JObject Describe(RoomUser speaker, Line line, string quoted) => new()
    {
        ["sessionId"] = speaker.SessionId,
        ["profileId"] = speaker.ProfileId,
        ["message"] = line.Cleaned,
        ["filteringInfo"] = new JObject
        {
            ["filteredParts"] = new JArray(line.Filtered.Select(part => new JObject
            {
                ["start"] = part.Index,
                ["end"] = part.Index + part.Length - 1,
                ["match"] = quoted.Substring(part.Index, part.Length),
            })),
        },
    };

    private Line? Read(Transaction db, RoomCall call)
    {
        var text = Tidy(call.Text("message"));
        if (text.Length == 0 || !call.User.Lines.TryTake(call.Now) || !Permissions.MayChat(db, call.User.ProfileId, call.Now))
            return null;

        var isTrusted = levels.LevelOf(db, call.User.ProfileId) >= WordFilter.TrustedFromLevel;
        return new Line(text, filter.Clean(text, isTrusted), [.. filter.Find(text, isTrusted)]);
    }

    [GeneratedRegex(@"[\p{Cc}\p{Zl}\p{Zp}]")]
    private static partial Regex LineBreaks();

    private sealed record Line(string Written, string Cleaned, Match[] Filtered);
}
