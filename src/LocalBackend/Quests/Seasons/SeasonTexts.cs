namespace LocalBackend.Quests;

/// <summary>The names of a season's talks and texts. By them the build finds what has not been written.</summary>
internal static class SeasonTexts
{
    /// <summary>First day of the month with a talk of its own. The last talk of the story is on the day before.</summary>
    public const int FirstDayAfterStory = 13;

    /// <summary>The quest and the talk of a day after the story's end.</summary>
    public static string DayOf(string season, int day) => $"{IdOf(season)}_day_{day}";

    /// <summary>The quest and the talk in which the host reminds players of the month's end.</summary>
    public static string FarewellOf(string season) => IdOf(season) + "_farewell";

    /// <summary>A text that belongs to the season as a whole.</summary>
    public static string Of(string season, string name) => $"VYX2_{IdOf(season).ToUpperInvariant()}_{name}";

    /// <summary>What is said on a page of a talk.</summary>
    public static string Of(string talk, int page) => $"VYX2_{talk.ToUpperInvariant()}_{page + 1}";

    /// <summary>The two answers to a page that has certain entries; empty for one that it does not have.</summary>
    public static (string Accept, string Decline) AnswersTo(string season, string text, Func<string, bool> has) =>
        has("shop") ? (Of(season, "BYE"), Of(season, "SHOP_ASK"))
        : (has("bye") ? Of(season, "BYE") : has("type") ? "" : text + "_YES", has("no") ? text + "_NO" : "");

    /// <summary>The name of who speaks. The town's host is named by his mood alone.</summary>
    public static string NameOf(string speaker) =>
        speaker.Split('_') is [var name, _, ..] ? $"VYX2_SEASON_{name.ToUpperInvariant()}_NAME" : "VYX2_PLAZA_HOST_NAME";

    private static string IdOf(string season) => season.Replace('-', '_');
}
