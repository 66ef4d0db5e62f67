using System.Text.RegularExpressions;
using LocalBackend.Core;
using LocalBackend.Rewards;
using LocalBackend.Shops;

namespace LocalBackend.Account;

/// <summary>The one rule that every service asks before one player's text is shown to another.</summary>
internal sealed partial class PlayerTexts(WordFilter filter, Levels levels)
{
    /// <summary>A text of several lines could fill the screen of whoever gets it.</summary>
    public static string AsOneLine(string text) => LineBreaks().Replace(text, " ").Trim();

    /// <summary>What others may see of a text; null where its author is muted, locked or not allowed to chat.</summary>
    public CheckedText? Check(Transaction db, string authorId, string text, DateTimeOffset now)
    {
        if (Permissions.SilenceOf(db, authorId, now) != Silence.None)
            return null;

        var isTrusted = IsTrusted(db, authorId, now);
        FilteredWord[] words = [.. filter.Find(text, isTrusted)];
        var risk = words.Length == 0 ? Risk.None : filter.Find(text, isTrusted: true).Count > 0 ? Risk.Always : Risk.UntilTrusted;
        return new CheckedText(text, filter.Clean(text, isTrusted), words, risk);
    }

    /// <summary>Whether the filter holds nothing of it back, whoever may or may not chat.</summary>
    public bool IsClean(Transaction db, string authorId, string text, DateTimeOffset now) => filter.Find(text, IsTrusted(db, authorId, now)).Count == 0;

    /// <summary>Whether a player may use the words that are held back from new ones. The game tells him the same rule where a word of his is hidden.</summary>
    public bool IsTrusted(Transaction db, string authorId, DateTimeOffset now) =>
        (levels.LevelOf(db, authorId) >= WordFilter.TrustedFromLevel || Memberships.IsVip(db, authorId, now))
        && LegalState.Of(db, Logins.Find(db, Profiles.Get(db, authorId).LoginId)!, now) is not { Policy.Scheme: LegalPolicy.Coppa, IsOverage: false };

    [GeneratedRegex(@"[\p{Cc}\p{Zl}\p{Zp}]")]
    private static partial Regex LineBreaks();
}
