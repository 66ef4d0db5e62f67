namespace ContentPacker.Seasons;

/// <summary>The texts that the talks of a season need, each with the place that needs it. The backend gives them the same names.</summary>
/// <param name="name">The season's name.</param>
/// <param name="file">The season's file.</param>
internal sealed class TalkTexts(string name, SourceValue file)
{
    private const int FirstDayAfterStory = 13;

    private readonly string season = $"VYX2_{name.ToUpperInvariant().Replace('-', '_')}";

    public IEnumerable<(string Text, SourceValue Place)> All =>
    [
        ($"{season}_FAREWELL_1", file),
        .. from talk in file.Need("talks").Entries
           from page in talk.Value.Items.Index()
           from text in Of(page.Item, $"VYX2_{talk.Name.ToUpperInvariant()}_{page.Index + 1}")
           select (text, page.Item),
        .. (file["days"]?.Need("pages").Items ?? []).Index().Select(day => ($"{season}_DAY_{FirstDayAfterStory + day.Index}_1", day.Item)),
    ];

    private IEnumerable<string> Of(SourceValue page, string text)
    {
        if (page["text"] is null)
            yield return text;
        if (page["type"] is null && page["bye"] is null && page["shop"] is null && page["acceptLocale"] is null)
            yield return text + "_YES";
        if (page["bye"] is not null || page["shop"] is not null || page["reply"] is not null)
            yield return season + "_BYE";
        if (page["shop"] is not null)
        {
            yield return season + "_SHOP";
            yield return season + "_SHOP_ASK";
        }

        if (page["no"] is not null && page["declineLocale"] is null)
            yield return text + "_NO";
        if (page["reply"] is not null)
            yield return text + "_REPLY";

        // The host of the town is named by his mood alone.
        if (page["title"] is null && page.Need("speaker").Text.Split('_') is [var speaker, _, ..])
            yield return $"VYX2_SEASON_{speaker.ToUpperInvariant()}_NAME";
    }
}
