using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Net;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>What a player says to those around him, as the filter has left it.</summary>
/// <param name="Text">One line.</param>
/// <param name="Blockers">Who must not hear it.</param>
internal sealed record ChatLine(CheckedText Text, List<string> Blockers)
{
    /// <summary>What the field takes, and room for a last word that became an emoji.</summary>
    private const int LongestLine = 160;

    /// <summary>Null where there is nothing to say, or the player may not say it.</summary>
    public static ChatLine? Read(PlayerTexts texts, Transaction db, string profileId, string text, Allowance allowance, DateTimeOffset now)
    {
        var line = PlayerTexts.AsOneLine(Shorten(text));
        return line.Length > 0 && allowance.TryTake(now) && texts.Check(db, profileId, line, now) is { } passed
            ? new ChatLine(passed, Friendships.BlockersOf(db, profileId))
            : null;
    }

    public JObject Describe(int sessionId, string profileId, bool forAuthor) => new()
    {
        ["sessionId"] = sessionId,
        ["profileId"] = profileId,
        ["message"] = Text.Shown,
        ["filteringInfo"] = Text.FilteringInfo(forAuthor),
    };

    private static string Shorten(string text) =>
        text.Length > LongestLine ? text[..(char.IsLowSurrogate(text[LongestLine]) ? LongestLine - 1 : LongestLine)] : text;
}
