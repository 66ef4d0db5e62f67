/*
 * Feeds mistakes in seed files, links, flows, drawings and texts to the packer's checks and
 * compares the ContentException with the expected file, line and words. Most tests plant one slip
 * at a known line, either in a small text built here or in a real seed file changed in memory, and
 * run the check inside Assert.Throws. ProblemOf runs the checks of the seed, while Names and
 * NamesWith supply the names that ContentLinks looks up. Some tests also run a correct form, so
 * that a check which refuses too much is noticed as well.
 */
using System.Text;
using ContentPacker;
using ContentPacker.Creations;
using ContentPacker.Seeds;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace EndToEnd.Content;

/// <summary>A slip of the pen stops the build, which names its file, line and place, and what could stand there.</summary>
public sealed class SlipTests
{
    /// <summary>
    /// These three files let the link tests expect whole lists: "There are panel." ends after one
    /// name, and the coin is offered in three spellings, from icon_coin to art/icons/icon_coin.
    /// Another picture, style or conversation here would lengthen those lists and break the cases.
    /// Tests share this instance, so one that defines names of its own takes a fresh one from
    /// NamesWith.
    /// </summary>
    private static readonly ContentNames Names = NamesWith(new("art/icons/icon_coin.svg", []), new("styles/images/panel.json", []), new("config/Quests/conversations/tour_offer.json", []));

    /// <summary>
    /// The message must begin with the place, such as "[0].solt", and also contain the expected
    /// words. Where those words lead into a list of names they stop early, so the list can grow
    /// without breaking the case.
    /// </summary>
    [Theory]
    [InlineData("quiz.json", "right", "\"D\"", "\"D\" is none of A, B, C.")]
    [InlineData("quiz.json", "level", "4", "4 is not between 1 and 3.")]
    [InlineData("quiz.json", "id", "7", "A text belongs here.")]
    [InlineData("items/moon.json", "tags", "[\"jakcet\"]", "There is no tag \"jakcet\". The nearest are jacket, ")]
    [InlineData("items/moon.json", "sold", "[{ \"shop\": \"shop_vyx2_clothes\" }]", "There is no price, such as ")]
    [InlineData("items/moon.json", "sold", "[{ \"shop\": \"shop_vyx2_clothes\", \"soft\": -5 }]", "-5 is not above 0.")]
    [InlineData("items/moon.json", "sold", "[{ \"shop\": \"shop_vyx2_clothes\", \"soft\": 45, \"was\": 40 }]", "The earlier price is not above 45.")]
    [InlineData("items/moon.json", "solt", "[]", "There is no \"solt\" here, only id, type, tags, ")]
    [InlineData("festivals.json", "from", "\"05-39\"", "\"05-39\" is no day of every year")]
    [InlineData("festivals.json", "form", "\"05-09\"", "There is no \"form\" here, only id, from, to, ")]
    [InlineData("festivals.json", "news", "\"basic_plazza\"", "There is no room \"basic_plazza\". ")]
    [InlineData("festivals.json", "insteadOf", "[\"icecream_cart\"]", "There is no prop \"icecream_cart\". ")]
    public void A_slip_in_the_seed_is_told_with_its_place(string file, string member, string value, string message)
    {
        // The planted slip has to be the first problem found, so these small entries must hold
        // nothing that is refused before it.
        var rest = file switch
        {
            "quiz.json" => """{ "id": "moon", "level": 1, "right": "A", "fact": "" }""",
            "festivals.json" => """{ "id": "moon", "from": "05-09", "to": 1 }""",
            _ => """{ "id": "moon", "type": "top", "tags": [], "sold": [] }""",
        };
        var entry = JObject.Parse(rest);
        // This replaces a member that is there and appends one that is not: "level" turns from 1
        // into 4, while "form" is added beside "from".
        entry[member] = JToken.Parse(value);

        var problem = ProblemOf(file, $"[\n{entry.ToString(Formatting.None)}]");

        Assert.Equal(($"seed/{file}", 2), (problem.File, problem.Line));
        Assert.StartsWith($"[0].{member}", problem.Message, StringComparison.Ordinal);
        Assert.Contains(message, problem.Message, StringComparison.Ordinal);
    }

    /// <summary>
    /// An empty list has no entry that could be wrong, so only the file's name is left to object
    /// to.
    /// </summary>
    [Fact]
    public void A_file_of_the_seed_that_nothing_reads_is_refused() => Assert.Contains("Nothing reads this file.", ProblemOf("moon.json", "[]").Message, StringComparison.Ordinal);

    /// <summary>
    /// The first text must occur in the real seed file, and the second takes its place. Some cases
    /// sit just past a limit: "love MyHome" can be done 11 times, so a target of 12 is refused, and
    /// day 56 follows the last allowed day, 55. Messages about a repeated id stop at the open
    /// bracket, so that no case depends on the line number behind it.
    /// </summary>
    [Theory]
    [InlineData("seasons/night-knitter.json", ": \"knitter_talk_1\"", ": \"knitter_tolk_1\"", "There is no talk \"knitter_tolk_1\". The nearest are knitter_talk_1, ")]
    [InlineData("seasons/night-knitter.json", ": \"mufflin_think\"", ": \"mufflin_thinks\"", "There is no speaker \"mufflin_thinks\". The nearest are mufflin_think, ")]
    [InlineData("seasons/night-knitter.json", ": \"Inactive\"", ": \"Inaktive\"", "\"Inaktive\" is none of Inactive, Active, FullyProgressed, Awarded.")]
    [InlineData("seasons/night-knitter.json", ": \"emote wave\"", ": \"emote waive\"", "There is no deed \"emote waive\". The nearest are emote wave, ")]
    [InlineData("seasons/night-knitter.json", "\"star_gulf_isle\": [", "\"star_gulf_ile\": [", "There is no room \"star_gulf_ile\". ")]
    [InlineData("seasons/night-knitter.json", "\"target\": 1, \"counts\": \"greeting\"", "\"target\": 3, \"counts\": \"greeting\"", "can do this 1 times, but the target is 3.")]
    [InlineData("seasons/night-knitter.json", "\"counts\": \"greeting\", \"ahead\": true", "\"counts\": \"greeting\"", "needs \"ahead\".")]
    [InlineData("seasons/lost-echo.json", "\"counts\": \"beach_shell\", \"ahead\": true", "\"counts\": \"beach_shell\"", "needs \"ahead\".")]
    [InlineData("quests.json", "\"target\": 2, \"fromLevel\": \"myHome\", \"counts\": \"love MyHome\"", "\"target\": 12, \"fromLevel\": \"myHome\", \"counts\": \"love MyHome\"", "can do this 11 times, but the target is 12.")]
    [InlineData("quests.json", "\"registered\": true, \"counts\": \"comment Movies\"", "\"counts\": \"comment Movies\"", "can do this 0 times, but the target is 1.")]
    [InlineData("quests.json", "\"registered\": true, \"counts\": \"friend\"", "\"counts\": \"friend\"", "can do this 0 times, but the target is 10.")]
    [InlineData("quests.json", "\"id\": \"hedgehog_pie\",", "\"id\": \"hedgehog_pie\", \"after\": \"hedgehog_pie\",", "The quest \"hedgehog_pie\" would come after itself.")]
    [InlineData("quests.json", "{ \"id\": \"hedgehog_pie\",", ", { \"id\": \"hedgehog_pie\",", "There is a comma too many.")]
    [InlineData("competitions.json", "\"day\": 4,", "\"day\": 56,", "56 is not between 0 and 55.")]
    [InlineData("seasons/night-knitter.json", ": \"Season_NightKnitter\"", ": \"Season_NightKniter\"", "There is no badge \"Season_NightKniter\". ")]
    [InlineData("seasons/night-knitter.json", "\"id\": \"knitter_lamp\"", "\"id\": \"night_knitter\"", "The quest \"night_knitter\" already stands in seed/seasons/night-knitter.json(")]
    [InlineData("seasons/night-knitter.json", "\"speaker\": \"mufflin_think\", \"text\": \"VYX2_KNITTER_TO_BEACH\"", "\"speaker\": \"mufflin_think\"", "There is no text \"VYX2_KNITTER_TO_BEACH_1\".")]
    [InlineData("items/tops.json", "\"id\": \"top_tee\"", "\"id\": \"top_tank\"", "The item \"top_tank\" already stands in seed/items/tops.json(")]
    public void A_slip_in_what_stands_there_is_told_with_its_line(string path, string right, string slip, string message)
    {
        var text = Encoding.UTF8.GetString(ContentFile.Read(Repository.ContentFolder, "seed/" + path).Bytes);
        // Only the first occurrence is changed. If the fragment is no longer in the file, the
        // index is -1 and Remove throws, so the case fails and does not quietly check an unchanged
        // text.
        var place = text.IndexOf(right, StringComparison.Ordinal);

        var problem = ProblemOf(path, text.Remove(place, right.Length).Insert(place, slip));

        Assert.Equal(text[..place].Count(letter => letter == '\n') + 1, problem.Line);
        Assert.Contains(message, problem.Message, StringComparison.Ordinal);
    }

    /// <summary>
    /// With the chat handler alone the quest is refused. It passes once it is marked as registered,
    /// or once an emote handler offers a second way to complete it. The two passing calls need no
    /// assertion, because an exception would fail the test.
    /// </summary>
    [Fact]
    public void A_secret_that_only_words_in_the_chat_reveal_is_refused_where_guests_get_it()
    {
        const string chat = """{ "type": "MultiplayerChatTargetHandler", "fields": { "questId": "moon_word" } }""";
        const string emote = """{ "type": "MultiplayerEmoteTargetHandler", "fields": { "questId": "moon_word" } }""";

        var problem = Assert.Throws<ContentException>(() => Check(chat, """{ "id": "moon_word" }"""));
        Assert.Equal(("seed/quests.json", 4), (problem.File, problem.Line));
        Assert.Contains("Only words in the chat complete this", problem.Message, StringComparison.Ordinal);

        Check(chat, """{ "id": "moon_word", "registered": true }""");
        Check($"{chat}, {emote}", """{ "id": "moon_word" }""");

        static void Check(string components, string quest)
        {
            var room = SourceValue.Parse($$"""{ "objects": [{ "components": [{{components}}] }] }""", "rooms/moon.json", 1);
            new PossibleQuests(path => SourceValue.Parse(ContentFile.Read(Repository.ContentFolder, path)), [], [room]).Check(SourceValue.Parse(quest, "seed/quests.json", 4), isDaily: false);
        }
    }

    /// <summary>
    /// Each case is a single member, and the message begins with that member's name. Upper and
    /// lower case count: "art/Icons/icon_coin" is refused although art/icons/icon_coin exists. The
    /// last two cases are broken JSON, which fails while it is parsed, so Parse has to stay inside
    /// the lambda.
    /// </summary>
    [Theory]
    [InlineData("layouts/card.json", "\"style\": \"panl\"", "style: There is no style \"panl\". There are panel.")]
    [InlineData("layouts/card.json", "\"localize-key\": \"VYX2_TUOR_THANKS\"", "localize-key: There is no text \"VYX2_TUOR_THANKS\". The nearest are VYX2_TOUR_THANKS, ")]
    [InlineData("styles/card.json", "\"textureKey\": \"icons/icon_coyn\"", "textureKey: There is no picture \"icons/icon_coyn\". There are icon_coin, icons/icon_coin, art/icons/icon_coin.")]
    [InlineData("templates/card.json", "\"sprite\": \"art/Icons/icon_coin\"", "sprite: There is no picture \"art/Icons/icon_coin\". There are ")]
    [InlineData("templates/card.json", "\"text\": \"config/conversations/tour_ofer\"", "text: There is no file \"config/conversations/tour_ofer\". There are ")]
    [InlineData("config/badges.json", "\"assetKey\": \"badges/badge_sheep\"", "assetKey: There is no asset \"badges/badge_sheep\". There are ")]
    [InlineData("config/host.json", "\"questId\": \"hedgehog_pi\"", "questId: There is no quest or step of the tour \"hedgehog_pi\". The nearest are hedgehog_pie, ")]
    [InlineData("config/host.json", "\"conversationName\": \"tour_ofer\"", "conversationName: There is no conversation \"tour_ofer\". There are tour_offer.")]
    [InlineData("config/talk.json", "\"avatar\": \"speaker_chear\"", "avatar: There is no speaker's template \"speaker_chear\". There are ")]
    [InlineData("config/talk.json", "\"button\": \"Answer that end\"", "button: There is no part of a speech bubble \"Answer that end\". There are ")]
    [InlineData("props/stump.svg", "\"ConfigValue\": \"wintre_days\"", "ConfigValue: There is no festival or switch \"wintre_days\". The nearest are winter_days, ")]
    [InlineData("props/stump.svg", "\"SoundName\": \"fountain_splush\"", "SoundName: There is no sound \"fountain_splush\". The nearest are fountain_splash, ")]
    [InlineData("layouts/card.json", "\"name\": \"Card\" \"width\": 4", "A comma is missing before this.")]
    [InlineData("layouts/card.json", "\"name\" \"Card\"", "Invalid character after parsing property name.")]
    public void A_name_of_what_is_not_there_is_told_with_its_line(string file, string member, string message)
    {
        var problem = Assert.Throws<ContentException>(() => new ContentLinks(Names).Check(SourceValue.Parse($"{{\n{member} }}", file, 1)));

        Assert.Equal((file, 2), (problem.File, problem.Line));
        Assert.StartsWith(message, problem.Message, StringComparison.Ordinal);
    }

    /// <summary>
    /// The kind decides what must exist beside the new id, and the id shapes the name that is
    /// looked for: moon_walk leads to the picture moon_walk_preview for an item and to the text
    /// QUIZ_MOON_WALK for a question. The problem points to the place given to Define, as the
    /// missing thing has none.
    /// </summary>
    [Theory]
    [InlineData("item", "There is no picture \"moon_walk_preview\".")]
    [InlineData("goal", "There is no row in config/Quests/*DailyUiToQuestRelation.json \"moon_walk\".")]
    [InlineData("question", "There is no text \"QUIZ_MOON_WALK\".")]
    public void What_a_new_thing_still_needs_is_told_where_it_stands(string kind, string message)
    {
        // Define adds to the names, so the shared instance would carry moon_walk on into other
        // tests.
        var names = NamesWith();
        names.Define(kind, "moon_walk", SourceValue.Parse("\"moon_walk\"", "seed/moon.json", 7));

        var problem = Assert.Throws<ContentException>(() => new ContentLinks(names).CheckNeeds());

        Assert.Equal(("seed/moon.json", 7), (problem.File, problem.Line));
        Assert.StartsWith(message, problem.Message, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("\"seats\": [0], ", "", "props/stump.svg", 2, "they go through a prop that has neither")]
    [InlineData("\"seats\": [0], ", "\"seats\": [-1, 1], ", "props/stump.svg", 2, "they go through a prop that has neither")]
    [InlineData(", DispatchEvent", "", "config/Quests/conversations/moon_wish.json", 2, "config/Quests/flows/moon.json(3) waits for an answer, but no button here")]
    [InlineData("AcceptQuestUnit", "CompleteQuest", "config/Quests/flows/moon.json", 2, "Nothing starts the quest \"moon\"")]
    [InlineData("\"CompleteQuest\"", "\"AcceptQuestUnit\"", "config/Quests/flows/moon.json", 3, "Nothing ends the quest \"moon\"")]
    [InlineData("Finish\" }, \"then\"", "Finish\" }, \"than\"", "config/Quests/flows/moon.json", 4, "This leads nowhere")]
    [InlineData("config/flows/moon", "config/flows/sun", "config/Quests/flows/moon.json", 1, "Nothing runs this flow")]
    public void A_story_that_would_stand_still_is_told_with_its_line(string right, string slip, string file, int line, string message)
    {
        // The line numbers in the cases count from the first line inside the quotes of these three
        // texts, so adding or joining lines here shifts them.
        const string prop = """
            { "size": [1, 1, 1], "seats": [0], "components": [
              { "type": "FlowMachine", "fields": { "Graphs": ["config/flows/moon"] } }] }
            """;
        const string flow = """
            { "fields": { "flows": [
              { "on": "OnInteraction", "do": [{ "if": { "get": "QuestIsReadyToStart", "QuestIdString": "moon" }, "then": [] }] },
              { "on": "ConversationResultEvent", "Conversation ID": "moon_wish", "do": [{ "do": "AcceptQuestUnit", "QuestIdString": "moon" }] },
              { "on": "OnInteraction", "do": [{ "if": { "get": "QuestIsReadyToFinish" }, "then": [{ "do": "CompleteQuest", "QuestIdString": "moon" }] }] }] } }
            """;
        const string conversation = """
            { "fields": { "pages": [{ "buttonSettings": [
              { "buttonOptions": "CloseConversation, DispatchEvent" }] }] } }
            """;

        // The unchanged story has to pass first, or the refusal below could have another cause
        // than the slip.
        Check(text => text);
        // Replace leaves a text as it is when the fragment is absent, so a case whose fragment
        // fits none of the three texts fails here for want of an exception.
        var problem = Assert.Throws<ContentException>(() => Check(text => text.Replace(right, slip, StringComparison.Ordinal)));
        Assert.Equal((file, line), (problem.File, problem.Line));
        Assert.Contains(message, problem.Message, StringComparison.Ordinal);

        static void Check(Func<string, string> change)
        {
            // The change runs over all three texts, but each fragment in the cases occurs in only
            // one of them.
            var links = new FlowLinks([FileOf("config/Quests/flows/moon.json", flow), FileOf("config/Quests/conversations/moon_wish.json", conversation)]);
            var stump = SourceValue.Parse(change(prop), "props/stump.svg", 1);
            links.CheckProp(stump);
            // The texts of the prop serve as the mentions, and config/flows/moon among them is
            // what runs config/Quests/flows/moon.json. The empty set means that no object ends a
            // quest by itself.
            links.Check(stump.Texts.Select(entry => entry.Text.Text).ToHashSet(), new HashSet<string>());

            ContentFile FileOf(string path, string text) => new(path, Encoding.UTF8.GetBytes(change(text)));
        }
    }

    /// <summary>
    /// The flow accepts the quest "moon" and has no step that completes it. In the first case the
    /// set of objects names "moon", in the second the claiming answer does, and the other one names
    /// "sun". So each way must be enough without the other.
    /// </summary>
    [Theory]
    [InlineData("moon", "sun")]
    [InlineData("sun", "moon")]
    public void A_quest_that_a_puzzle_or_an_answer_ends_needs_no_flow_for_that(string ofPuzzle, string ofAnswer)
    {
        var links = new FlowLinks([
            FileOf("flows/stories/moon", """{ "flows": [{ "on": "GraphStarted", "do": [{ "do": "AcceptQuestUnit", "QuestIdString": "moon" }] }] }"""),
            FileOf("conversations/moon_found", $$"""{ "dispatchEvent": "ClaimQuestRewards", "eventData": "{{ofAnswer}}" }""")]);
        HashSet<string> mentioned = ["config/flows/stories/moon"], ofObjects = [ofPuzzle];

        Assert.Null(Record.Exception(() => links.Check(mentioned, ofObjects)));

        static ContentFile FileOf(string path, string text) => new($"config/Quests/{path}.json", Encoding.UTF8.GetBytes(text));
    }

    /// <summary>
    /// Record.Exception gives null only when nothing was thrown, so this is the accepted
    /// counterpart to the refused "wintre_days".
    /// </summary>
    [Fact]
    public void A_prop_may_also_wait_for_a_switch_of_the_remote_configuration() =>
        Assert.Null(Record.Exception(() => new ContentLinks(Names).Check(SourceValue.Parse("""{ "ConfigValue": "easter_eggs" }""", "props/stump.svg", 1))));

    [Fact]
    public void A_slip_in_a_drawing_is_told_with_its_line()
    {
        var problem = Assert.Throws<ContentException>(() => new DrawnPicture(new ContentFile("art/moon.svg", "<svg xmlns='http://www.w3.org/2000/svg'>\n<g></svg>"u8.ToArray())));

        Assert.Equal(("art/moon.svg", 2), (problem.File, problem.Line));
    }

    [Theory]
    [InlineData("\"MOON\": \"Moon\"\n\"SUN\": \"Sun\"", "A comma is missing before this.")]
    [InlineData("\"MOON\": \"Moon\",\n\"MOON\": \"Sun\"", "This name stands twice in the same braces.")]
    public void A_slip_in_a_text_is_told_with_its_line(string texts, string message)
    {
        // ContentNames looks for texts/en_us.json below the folder it is given, so a temporary
        // folder can take the place of the real content. The finally block removes it even when an
        // assertion fails.
        var folder = Directory.CreateTempSubdirectory("texts-");
        try
        {
            File.WriteAllText(Path.Combine(folder.CreateSubdirectory("texts").FullName, "en_us.json"), $$"""{ "vyx_2": { {{texts}} } }""");

            var problem = Assert.Throws<ContentException>(() => new ContentNames(folder.FullName)["text"]);

            Assert.Equal(("texts/en_us.json", 2), (problem.File, problem.Line));
            Assert.StartsWith(message, problem.Message, StringComparison.Ordinal);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>
    /// Each call makes its own ContentNames over the real content folder. The quest is defined by
    /// hand because no seed is read here, and the case with "hedgehog_pi" needs it as the nearest
    /// name.
    /// </summary>
    private static ContentNames NamesWith(params ContentFile[] files)
    {
        var names = new ContentNames(Repository.ContentFolder) { Files = files };
        names.Define("quest", "hedgehog_pie", SourceValue.Parse("\"hedgehog_pie\"", "seed/quests.json", 1));
        return names;
    }

    /// <summary>
    /// Building the seed and checking it both happen inside the lambda, so broken JSON and refused
    /// values are caught alike. The text is handed over as bytes under its seed/ path, without
    /// writing to disk. Assert.Throws also fails on an exception of another type, even a derived
    /// one.
    /// </summary>
    private static ContentException ProblemOf(string file, string text) => Assert.Throws<ContentException>(() =>
        new Seed(Repository.ContentFolder, new ContentNames(Repository.ContentFolder), new ContentFile($"seed/{file}", Encoding.UTF8.GetBytes(text))).Check());
}
