using System.Text.RegularExpressions;
using LocalBackend.Core;
using LocalBackend.Rewards;
using LocalBackend.Shops;

namespace LocalBackend.Account;

/// <summary>Checks a player's text before another player sees it. All services use this class.</summary>
internal sealed partial class PlayerTexts(WordFilter filter, Levels levels)
{
    /// <summary>Joins all lines of a text, because many lines could fill the reader's screen.</summary>
    public static string AsOneLine(string text) => LineBreaks().Replace(text, " ").Trim();

    /// <summary>Filters a text for other players. If it reaches none of them, gives the reason in place of the text.</summary>
    /// <param name="readerId">The one player for whom the text is; null if everybody nearby can read it.</param>
    public (CheckedText? Text, Obstacle Obstacle) Check(Transaction db, string authorId, string text, DateTimeOffset now, string? readerId = null)
    {
        if (Reach.OfWords(db, authorId, now, readerId) is not Obstacle.None and var obstacle)
            return (null, obstacle);

        return (Filter(db, authorId, text, now), Obstacle.None);
    }

    /// <summary>Whether the filter hides nothing of the text. It does not matter whether the author may chat.</summary>
    public bool IsClean(Transaction db, string authorId, string text, DateTimeOffset now) => !Filter(db, authorId, text, now).IsFiltered;

    /// <summary>
    /// Whether a player may use words that are hidden for new players. The game explains the same rule to a player whose word was hidden.
    /// </summary>
    public bool IsTrusted(Transaction db, string authorId, DateTimeOffset now) =>
        (levels.LevelOf(db, authorId) >= WordFilter.TrustedFromLevel || Memberships.IsVip(db, authorId, now))
        && LegalState.Of(db, Logins.Find(db, Profiles.Get(db, authorId).LoginId)!, now) is not { Policy.Scheme: LegalPolicy.Coppa, IsOverage: false };

    private CheckedText Filter(Transaction db, string authorId, string text, DateTimeOffset now) =>
        filter.Check(text, IsTrusted(db, authorId, now), Cultures.LanguageOf(Profiles.Get(db, authorId).Culture));

    [GeneratedRegex(@"[\p{Cc}\p{Zl}\p{Zp}]")]
    private static partial Regex LineBreaks();
}
