using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Creations;
using LocalBackend.Net;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>Something that a player says in a room, after the word filter.</summary>
/// <param name="Text">The text, without line breaks.</param>
/// <param name="Blockers">Ids of players who have blocked the speaker and must not get the text.</param>
internal sealed record ChatLine(CheckedText Text, List<string> Blockers)
{
    /// <summary>Longest line in characters. The game's text field takes a little less, but its last word may become an emoji.</summary>
    private const int LongestLine = 160;

    /// <summary>
    /// Reads a line; returns null if it is empty, comes too soon after others, or the player may not chat. Nor may somebody without an avatar: no
    /// client could show his profile, where others block and report him.
    /// </summary>
    public static ChatLine? Read(Backend backend, PlayerTexts texts, Transaction db, string profileId, string text)
    {
        var line = PlayerTexts.AsOneLine(Shorten(text));
        return line.Length > 0 && Avatars.Find(db, profileId, backend.Settings.GameId) is not null
            && backend.Allowances.TryTake(profileId, Deed.SayLine) && texts.Check(db, profileId, line, backend.Clock.Now).Text is { } passed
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
