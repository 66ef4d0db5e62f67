using System.Text.RegularExpressions;
using LocalBackend.Core;
using LocalBackend.Net;
using LocalBackend.Rewards;
using LocalBackend.Shops;

namespace LocalBackend.Account;

/// <summary>Checks a player's text before another player sees it. All services use this class.</summary>
internal sealed partial class PlayerTexts(WordFilter filter, Levels levels)
{
    /// <summary>
    /// Joins all lines of a text, because many lines could fill the reader's screen. So could many marks on one letter; no language needs more than four.
    /// </summary>
    public static string AsOneLine(string text) => FurtherMarks().Replace(LineBreaks().Replace(text, " "), "").Trim();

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

    /// <summary>The same for all texts of a work. That may take long, so others can use the database meanwhile.</summary>
    public bool AreClean(Call call, string authorId, string[] texts, DateTimeOffset now)
    {
        var check = CheckFor(call.Db, authorId, now);
        return texts.Length == 0 || call.WithoutDatabase($"verdict on {string.Join('\n', texts)}", () => !texts.Any(text => check(text).IsFiltered));
    }

    /// <summary>
    /// Whether a player may use words that are hidden for new players. The game explains the same rule to a player whose word was hidden.
    /// </summary>
    public bool IsTrusted(Transaction db, string authorId, DateTimeOffset now) =>
        (levels.LevelOf(db, authorId) >= WordFilter.TrustedFromLevel || Memberships.IsVip(db, authorId, now))
        && LegalState.Of(db, Logins.Find(db, Profiles.Get(db, authorId).LoginId)!, now) is not { Policy.Scheme: LegalPolicy.Coppa, IsOverage: false };

    private CheckedText Filter(Transaction db, string authorId, string text, DateTimeOffset now) => CheckFor(db, authorId, now)(text);

    private Func<string, CheckedText> CheckFor(Transaction db, string authorId, DateTimeOffset now)
    {
        var (isTrusted, language) = (IsTrusted(db, authorId, now), Cultures.LanguageOf(Profiles.Get(db, authorId).Culture));
        return text => filter.Check(text, isTrusted, language);
    }

    [GeneratedRegex(@"[\p{Cc}\p{Zl}\p{Zp}]")]
    private static partial Regex LineBreaks();

    [GeneratedRegex(@"(?<=\p{M}{4})\p{M}")]
    private static partial Regex FurtherMarks();
}
