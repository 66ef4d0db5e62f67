using System.Text.RegularExpressions;
using LocalBackend.Core;
using LocalBackend.Rewards;

namespace LocalBackend.Account;

/// <summary>The one rule that every service asks before one player's text is shown to another.</summary>
internal sealed partial class PlayerTexts(WordFilter filter, Levels levels)
{
    /// <summary>A text of several lines could fill the screen of whoever gets it.</summary>
    public static string AsOneLine(string text) => LineBreaks().Replace(text, " ");

    /// <summary>What others may see of a text; null where its author is muted, locked or not allowed to chat.</summary>
    public CheckedText? Check(Transaction db, string authorId, string text, DateTimeOffset now)
    {
        if (Permissions.SilenceOf(db, authorId, now) != Silence.None)
            return null;

        var isTrusted = levels.LevelOf(db, authorId) >= WordFilter.TrustedFromLevel;
        FilteredWord[] words = [.. filter.Find(text, isTrusted).Select(match => new FilteredWord(match.Index, match.Length))];
        var risk = words.Length == 0 ? Risk.None : filter.Find(text, isTrusted: true).Count > 0 ? Risk.Always : Risk.UntilTrusted;
        return new CheckedText(text, filter.Clean(text, isTrusted), words, risk);
    }

    [GeneratedRegex(@"[\p{Cc}\p{Zl}\p{Zp}]")]
    private static partial Regex LineBreaks();
}
