/*
 * Derives the text keys that a season's talks rely on, so that Seed can look each one up among the
 * defined names. All walks the pages of the season's file, and Of lists what a single page still
 * needs.
 */
using LocalBackend.Quests;

namespace ContentPacker.Seasons;

/// <summary>The texts that the talks of a season need, each with the place that needs it.</summary>
/// <param name="name">The season's name.</param>
/// <param name="file">The season's file.</param>
internal sealed class TalkTexts(string name, SourceValue file)
{
    /// <summary>
    /// A season may leave out "days", but once it has them, "pages" is required.
    /// </summary>
    public IEnumerable<(string Text, SourceValue Place)> All =>
    [
        (SeasonTexts.Of(SeasonTexts.FarewellOf(name), 0), file),
        .. from talk in file.Need("talks").Entries
           from page in talk.Value.Items.Index()
           from text in Of(page.Item, SeasonTexts.Of(talk.Name, page.Index))
           select (text, page.Item),
        .. (file["days"]?.Need("pages").Items ?? []).Index()
            .Select(day => (SeasonTexts.Of(SeasonTexts.DayOf(name, SeasonTexts.FirstDayAfterStory + day.Index), 0), day.Item)),
    ];

    /// <summary>
    /// A key is needed only while the page lacks the member that replaces it, and an empty answer
    /// needs none.
    /// </summary>
    private IEnumerable<string> Of(SourceValue page, string text)
    {
        var (accept, decline) = SeasonTexts.AnswersTo(name, text, entry => page[entry] is not null);
        if (page["text"] is null)
            yield return text;
        if (page["acceptLocale"] is null && accept.Length > 0)
            yield return accept;
        if (page["declineLocale"] is null && decline.Length > 0)
            yield return decline;
        if (page["title"] is null)
            yield return SeasonTexts.NameOf(page.Need("speaker").Text);
        if (page["shop"] is not null)
            yield return SeasonTexts.Of(name, "SHOP");
        if (page["reply"] is null)
            yield break;

        // This builds on the key, so a page with its own "text" needs it too.
        yield return text + "_REPLY";
        yield return SeasonTexts.Of(name, "BYE");
    }
}
