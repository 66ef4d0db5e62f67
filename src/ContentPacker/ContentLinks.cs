/*
 * Walks through the texts in JSON files and in the metadata of props, tells from the form of a
 * text or the name of its member what kind of thing it names, and asks ContentNames for it.
 * CheckAll runs the whole path: it checks the texts, passes what it gathered on the way to
 * FlowLinks, and ends with what newly defined things need. The constructor reads names.Files, so
 * they must be set before. Definitions of a kind must be complete before a check asks for it,
 * because ContentNames keeps the names from the first request on.
 */
using System.Text.RegularExpressions;
using ContentFormat;
using ContentPacker.Rooms;
using ContentPacker.Seasons;

namespace ContentPacker;

/// <summary>
/// Refuses unreadable JSON files, and names of things that do not exist: files, pictures, styles, texts, quests and so on. In the game, these things
/// would just be missing.
/// </summary>
internal sealed partial class ContentLinks
{
    /// <summary>Which members hold names, and of which kind.</summary>
    private static readonly (Regex Member, string Kind)[] Members =
    [
        (StyleMember(), "style"), (PictureMember(), "picture"), (AssetMember(), "asset"), (SoundMember(), "sound"),
        (TextMember(), "text"), (QuestMember(), ContentNames.Step), (StateMember(), ContentNames.State),
        (ConversationMember(), "conversation"), (SpeakerMember(), ContentNames.SpeakerTemplate), (BubbleMember(), ContentNames.BubblePart),
        (SwitchMember(), ContentNames.Switch),
    ];

    /// <summary>What must be there for each new name of a kind. "{id}" stands for the name, "{ID}" for the name in capital letters.</summary>
    private static readonly Dictionary<string, (string Kind, string Name)[]> Needs = new()
    {
        ["item"] = [("picture", "{id}_preview"), ("text", "VYX2_ITEM_{ID}")],
        ["tag"] = [("picture", "tag_{id}"), ("text", "VYX2_TAG_{ID}")],
        ["goal"] = [(ContentNames.Row, "{id}"), ("picture", "goals/{id}"), ("text", "VYX2_{ID}"), ("text", "VYX2_{ID}_HOW"), ("text", "VYX2_{ID}_DONE")],
        ["theme"] = [("picture", "competitions/{id}"), ("text", "COMPETITION_{ID}_TITLE"), ("text", "COMPETITION_{ID}_TEXT")],
        ["question"] = [("text", "QUIZ_{ID}"), ("text", "QUIZ_{ID}_A"), ("text", "QUIZ_{ID}_B"), ("text", "QUIZ_{ID}_C")],
        ["season in the news"] = [("picture", "news/{id}"), ("text", "VYX2_{ID}_TRACK"), ("text", "VYX2_{ID}_NEWS")],
        ["festival in the news"] = [("picture", "news/{id}"), ("text", "VYX2_FESTIVAL_{ID}"), ("text", "VYX2_FESTIVAL_{ID}_NEWS")],
    };

    /// <summary>Editors offer players as if they were things, but no shop has this tag.</summary>
    private const string TagOfPlayers = "player";

    private static readonly string[] NotChecked = [TextFiles.Folder, SeasonPacker.Folder];

    private readonly ContentNames names;
    private readonly HashSet<string> paths;
    /// <summary>
    /// The first parts of the paths, such as "props". A text that begins with none of them is not
    /// taken for a path.
    /// </summary>
    private readonly HashSet<string> folders;
    /// <summary>
    /// The texts that Check did not skip, whether or not it found a kind for them.
    /// </summary>
    private readonly HashSet<string> mentioned = [];
    /// <summary>
    /// Quests and steps that are named outside "config/".
    /// </summary>
    private readonly HashSet<string> questsOfObjects = [];

    public ContentLinks(ContentNames names)
    {
        this.names = names;
        var plain = names.Files.SelectMany(file => (string[])[file.Path, Wings.Without(file.Path)]).ToList();
        // "props/fountain.svg" gives "props", "props/fountain.svg" and "props/fountain", so
        // content may name a folder, or a file with or without its ending.
        paths = plain.SelectMany(path => FoldersOf(path).Append(path).Append(path.Split('.')[0])).ToHashSet();
        folders = [.. plain.Select(path => path.Split('/')[0])];
    }

    public void CheckAll(string contentFolder)
    {
        // What is generated is checked where it was written by hand.
        var written = ContentFile.ReadAll(contentFolder, "", ".json").Where(file => !NotChecked.Contains(file.Path.Split('/')[0]));
        foreach (var file in written.Concat(names.Files.Where(file => file.Source != file.Path)))
            Check(SourceValue.Parse(file));
        var flows = new FlowLinks(names.Files);
        foreach (var prop in ContentFile.ReadAll(contentFolder, RoomContent.Props, ".svg").Select(file => new RoomDrawing(file).Metadata))
        {
            Check(prop);
            flows.CheckProp(prop);
        }

        // Has to follow both loops, since they fill the two sets and show the props to flows.
        flows.Check(mentioned, questsOfObjects);
        CheckNeeds();
    }

    public void CheckNeeds()
    {
        foreach (var (kind, needs) in Needs)
        {
            foreach (var (name, place) in names.DefinedAs(kind).Where(entry => entry.Name != TagOfPlayers))
            {
                // An item "red-hat" gets the key "RED_HAT", so it needs the picture
                // "red-hat_preview" and the text "VYX2_ITEM_RED_HAT".
                var key = name.ToUpperInvariant().Replace('-', '_');
                Array.ForEach(needs, need => names[need.Kind].Need(need.Name.Replace("{id}", name, StringComparison.Ordinal).Replace("{ID}", key, StringComparison.Ordinal), place));
            }
        }
    }

    public void Check(SourceValue file)
    {
        foreach (var (member, text) in file.Texts)
        {
            // "#" begins a reference inside the file, and "$" a blank. What several names have in common ends with "_".
            if (text.Text is "" or ['#' or '$', ..] or [.., '_'])
                continue;

            mentioned.Add(text.Text);
            var kind = KindOf(member, text);
            if (kind == ContentNames.Step && !text.Place.StartsWith("config/", StringComparison.Ordinal))
                questsOfObjects.Add(text.Text);
            // Without a kind, a text is refused only if it looks like a path into a known folder.
            // "and/or" has the form of a path, but is ignored as long as no folder is called
            // "and".
            if (kind is not null)
                names[kind].Need(text.Text, text);
            else if (AssetPath().IsMatch(text.Text) && folders.Contains(text.Text.Split('/')[0]) && !paths.Contains(text.Text))
                names["file"].Need(text.Text, text);
        }
    }

    /// <summary>
    /// The first matching entry of Members decides. The result is null if none matches, and Check
    /// then still tries the text as a path.
    /// </summary>
    private static string? KindOf(string member, SourceValue text)
    {
        // Comes first, so that keys of texts are recognised in every member, and also in the seed,
        // where the names of members do not count.
        if (TextKey().IsMatch(text.Text))
            return "text";

        // The seed has forms of its own, and only in layouts every "style" is one.
        return text.Place.StartsWith("seed/", StringComparison.Ordinal) || (member == "style" && !text.Place.StartsWith("layouts/", StringComparison.Ordinal))
            ? null
            : Members.FirstOrDefault(entry => entry.Member.IsMatch(member)).Kind;
    }

    private static IEnumerable<string> FoldersOf(string path)
    {
        // "art/items/cup.svg" gives "art/items" and then "art". Stopping at 0 or below also keeps
        // the next start index from becoming negative.
        for (var end = path.LastIndexOf('/'); end > 0; end = path.LastIndexOf('/', end - 1))
            yield return path[..end];
    }

    [GeneratedRegex(@"^[a-z_]+/[\w/. ()-]+$")]
    private static partial Regex AssetPath();

    [GeneratedRegex("^(ZEP|VYX2|VYXMOBILE|NEWS|COMPETITION|QUIZ)_[A-Z0-9_{}]+$")]
    private static partial Regex TextKey();

    [GeneratedRegex("^(style|styleId|bg_style|fill_style)$")]
    private static partial Regex StyleMember();

    /// <summary>
    /// Only the end is fixed, so longer names such as "questIcon" match too.
    /// </summary>
    [GeneratedRegex("(icon|iconFileName|sprite|picture|imageUrl|textureKey|asset-key|snapshotFallback)$", RegexOptions.IgnoreCase)]
    private static partial Regex PictureMember();

    /// <summary>
    /// "text1" and "titleLocale" match, but "text" alone does not.
    /// </summary>
    [GeneratedRegex(@"^(text\d|\w*locale|locales?Key|\w*LocalesKey|\w*LocalizeKey|locali[sz]ationId|\w*LocalizationKey)$", RegexOptions.IgnoreCase)]
    private static partial Regex TextMember();

    [GeneratedRegex("^assetKey$")]
    private static partial Regex AssetMember();

    /// <summary>
    /// "targetQuestId" matches, but "questState" does not and is left to StateMember.
    /// </summary>
    [GeneratedRegex("^(sub|target|prioritized)?quest(id|idString|name)?$", RegexOptions.IgnoreCase)]
    private static partial Regex QuestMember();

    [GeneratedRegex("^questState$")]
    private static partial Regex StateMember();

    [GeneratedRegex("^(conversation ?id|openConversation|conversationName)$", RegexOptions.IgnoreCase)]
    private static partial Regex ConversationMember();

    [GeneratedRegex("^(button|hiddenComponents)$")]
    private static partial Regex BubbleMember();

    [GeneratedRegex("^avatar$")]
    private static partial Regex SpeakerMember();

    [GeneratedRegex("^ConfigValue$")]
    private static partial Regex SwitchMember();

    [GeneratedRegex("^(soundName|music)$", RegexOptions.IgnoreCase)]
    private static partial Regex SoundMember();
}
