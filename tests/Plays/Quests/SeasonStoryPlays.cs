/*
 * Plays seasons through a local backend, with the season's own JSON file as the script. Comes
 * loads that file, moves the backend to the season and registers the player, so it has to run
 * before the chain, the talks or Listens read the season field. Plays then takes one quest of the
 * chain through its days, parts and counts, and hands each conversation to TalksAbout, which looks
 * up who holds it, goes there and lets Listens answer page by page. The room field remembers where
 * the player stands between these calls, since TalksAbout changes rooms by comparing with it.
 */
using ContentFormat;
using Engine.Input;
using LocalBackend;
using Newtonsoft.Json.Linq;
using Vyx2.Quests.Seasons;
using Vyx2.Rooms;
using Zephra.Core;
using Zephra.Net;

namespace Plays.Quests;

/// <summary>Walks through whole seasons as their files tell them, day by day, and does each task in the shortest way.</summary>
public sealed class SeasonStoryPlays : IDisposable
{
    private static readonly string Content = new LocalBackendOptions().ContentFolder;
    private static readonly Dictionary<string, string> Texts = TextSources.Read(Content, "en_us");

    private readonly Town town = new(new LocalBackendOptions { Settings = new BackendSettings { HasSeason = true } });
    /// <summary>
    /// Empty until Comes fills it; the lookups below read quests, places and talks from it.
    /// </summary>
    private JObject season = [];
    /// <summary>
    /// Has to match the room that the player is in: TalksAbout skips the journey when the names are
    /// equal, and Plays expects to stand here after a restart.
    /// </summary>
    private string room = "basic_plaza";

    public void Dispose() => town.Dispose();

    [Theory]
    [InlineData("night-knitter")]
    [InlineData("lost-echo")]
    [InlineData("big-trunk")]
    [InlineData("little-no")]
    public void A_story_can_be_played_from_the_first_talk_to_the_last(string name)
    {
        var anna = Comes(name).Restarts();
        // The opening talk is the first record of the place "Global". Single throws if the season
        // has no such place or two of them.
        Listens(anna, (string)season["places"]!.Single(place => (string?)place["itemContainer"] == "Global")["records"]![0]!["conversation"]!);

        anna.Clicks("Open HowToEarnDiamonds Button").Sees("Follow the story").Shows("season-diamonds").Presses(Key.Escape);
        // The property filters the quests anew at each read, so the result is kept for the loop
        // and for the badge at the end.
        var chain = Chain;
        foreach (var quest in chain)
            Plays(anna, quest);
        anna.Finds(() => !new LoggedInUserHasStory().IsFulfilled());
        anna.Picture($"season-{name}-end");
        // A badge is looked for only if the last quest of the chain names an achievement.
        if ((string?)chain.Last()["achievement"] is { } badge)
            anna.Sees(NameOfBadge(badge)).SeesNothingCutOff().Picture($"season-{name}-badge");
    }

    [Fact]
    public void Whoever_misses_the_opening_and_half_of_the_month_still_hears_everything()
    {
        var anna = Comes("lost-echo");
        anna.DismissesNotices("season-levels");
        ClicksCharacter(anna, "Doctor Sissel", "sissel");
        // The words stay open after these pages, because the answers below are chosen by hand.
        Listens(anna, "echo_missed", isLast: false);

        // The doctor goes on by herself, and the second answer only brings another word.
        anna.Sees("Be as quiet as I am").Clicks("Answer that ends").Sees("You do that very well").Shows("season-reply").Clicks("Answer that leads on");
        for (var page = 2; page <= 4; page++)
            anna.Sees(Texts[$"VYX2_ECHO_TALK_2_{page}"].Split('\n')[0]).Clicks("Answer that leads on");
        anna.DoesNotSee("Words").Sees("Stroke three pets");
        for (var pet = 0; pet < 3; pet++)
            town.Backend.Count(anna.ProfileId, "petting");
        anna.Sees("All three are purring!").SeesNothingCutOff().Picture("season-task-done");
        TalksAbout(anna, "echo_purrs", "FullyProgressed");
        ClicksCharacter(anna, "Doctor Sissel", "sissel");
        anna.Sees("Come back in 2 days!").Shows("season-wait").Clicks("See you!").DoesNotSee("Come back");

        // The first quest is left out, as the steps above stand in for it.
        foreach (var quest in Chain.Skip(1))
            Plays(anna, quest);
        anna.Sees("All Ears").Presses(Key.Escape).ClosesTheGame();
        // Goes to the 28th of the month: from the 12th, for example, that is 28 - 12 = 16 days at
        // once.
        town.Backend.AdvanceClock(TimeSpan.FromDays(28 - town.Backend.Now.Day));
        anna.StartsTheGame().StandsIn(room).Sees("This story ends with the month.").Clicks("See you!").DoesNotSee("This story ends with the month.");
        // The move below does not go through TalksAbout, so the field is set by hand.
        room = "basic_plaza";
        anna.Does(() => ChatRoomManager.Instance.RequestRoom("basic_plaza", default)).StandsIn(room);
        // The clock stands still in this loop. Each click brings the words of the next missed day,
        // 13 to 27, and the sixteenth brings the ones with her name.
        for (var day = 13; day <= 28; day++)
        {
            ClicksCharacter(anna, "Lolo at home", "lolo_first");
            anna.Sees(day < 28 ? Texts[$"VYX2_LOST_ECHO_DAY_{day}_1"].Split('\n')[0] : "Anna!").SeesNothingCutOff().Clicks("See you!").DoesNotSee("See you!");

            // Whoever comes back before it is written down what she has heard hears it once more.
            anna.Finds(() => !HttpRequest.IsAnyUnderWay);
        }

        anna.Picture("season-month-end");
    }

    /// <summary>Those quests that lead from one to the next.</summary>
    private IReadOnlyList<JToken> Chain => [.. season["quests"]!.Where(quest =>
        quest["again"] is null && (quest["after"] is not null || season["quests"]!.Any(next => next["again"] is null && (string?)next["after"] == (string?)quest["id"])))];

    private Player Comes(string name)
    {
        // The file name and the name of the season in the backend have to be the same.
        season = JObject.Parse(File.ReadAllText(Path.Combine(Content, "seed/seasons", name + ".json")));
        town.Backend.AdvanceToSeason(name);
        var anna = town.Registered("Anna");
        town.Backend.RaiseTo(anna.ProfileId, 12);
        return anna;
    }

    private void Plays(Player player, JToken quest)
    {
        var id = (string)quest["id"]!;
        // A quest for day 5 met on day 3 gives 2 and skips two days. Without a fromDay the
        // difference is null, which fails the pattern just as zero or less does, so nothing is
        // skipped.
        if ((int?)quest["fromDay"] - town.Backend.Now.Day is > 0 and var days)
        {
            // The game is closed while the clock jumps, so the player meets the new day with a
            // fresh start.
            player.ClosesTheGame();
            town.Backend.AdvanceClock(TimeSpan.FromDays(days));
            player.StartsTheGame().StandsIn(room);
        }

        // A quest that does not say whether it is active counts as inactive and has to be taken on
        // in a talk first.
        if ((bool?)quest["active"] != true)
            TalksAbout(player, id, "Inactive");
        foreach (var part in quest["parts"] ?? new JArray())
            TalksAbout(player, (string)part["id"]!, "FullyProgressed");
        // Without a target nothing is counted. Where several things count towards the quest, the
        // first of them is enough.
        for (var step = 0; step < ((int?)quest["target"] ?? 0); step++)
            town.Backend.Count(player.ProfileId, (string)(quest["counts"] is JArray several ? several[0] : quest["counts"])!);
        TalksAbout(player, id, "FullyProgressed");
    }

    /// <summary>With whoever takes the quest on from that phase.</summary>
    private void TalksAbout(Player player, string quest, string phase)
    {
        // First throws if no talk in the file belongs to this quest and phase.
        var (scene, place, character, _, _, talk) = Talks().First(talk => talk.Quest == quest && talk.Phase == phase);
        if (scene != room)
            player.Does(() => ChatRoomManager.Instance.RequestRoom(scene, default)).StandsIn(scene);
        room = scene;

        // Until looks again as long as it gets a complaint and ends on null. The game has to know
        // the phase before the click, since the talk belongs to that phase.
        player.Until(() => IsInPhase() ? null : $"does not know that {quest} is {phase}");
        ClicksCharacter(player, place, character);
        Listens(player, talk);

        // Whoever restarts before the answer has to tell it again.
        player.Until(() => IsInPhase() ? $"does not hear that {quest} is no longer {phase}" : null);

        // Asks the game's own quest controller, not the backend. A quest that it does not know has
        // no phase and so equals none.
        bool IsInPhase() => player.WaitsFor(player.Ask(() => PhaseOf(quest))) == phase;
    }

    private static void ClicksCharacter(Player player, string place, string character) =>
        player.Finds(() => Find(character, place) is not null, character).ClicksProp(player.Ask(() => Find(character, place)!.Id));

    private static async Task<string?> PhaseOf(string quest) => (await ServiceLocator.GetInstance<IQuestController>().GetQuest(quest, default))?.Phase.ToString();

    /// <summary>
    /// Goes from the key of the achievement to the key of its name in the config, and from there to
    /// the English text.
    /// </summary>
    private static string NameOfBadge(string key) =>
        Texts[(string)JObject.Parse(File.ReadAllText(Path.Combine(Content, "config/Rewards/AchievementModelsProvider.json"))).SelectToken($"fields.achievementModels.{key}.nameLocalizeKey")!];

    /// <summary>
    /// Characters of the same name can stand in several places, so the parent's name must also end
    /// with ": " and the place. A prop without a parent does not match.
    /// </summary>
    private static RoomProp? Find(string character, string place) =>
        RoomViewer.Instance!.GetAllProps().Find(prop => prop.SceneObject.ActiveInHierarchy && prop.Name == character && prop.Transform.Parent?.Name.EndsWith(": " + place, StringComparison.Ordinal) == true);

    private void Listens(Player player, string talk, bool isLast = true)
    {
        foreach (var (number, page) in season["talks"]![talk]!.Index())
        {
            // A page without a text of its own gets its key from the talk: the first page of
            // "echo_missed" is VYX2_ECHO_MISSED_1. Only the first line of the text is compared.
            player.Sees(Texts[(string?)page["text"] ?? $"VYX2_{talk.ToUpperInvariant()}_{number + 1}"].Split('\n')[0]).SeesNothingCutOff();
            var type = (string?)page["type"];
            player.Clicks(type is null ? "Answer that leads on" : "Thank you!");
            // This type opens a gift on top of the talk, which has to be claimed before the next
            // page can be read.
            if (type == "ItemReward")
                player.Sees("Your reward").Clicks("Claim").DoesNotSee("Your reward");
        }

        if (isLast)
            player.DoesNotSee("Words");
    }

    /// <summary>The talks that change something, with where and when they are held.</summary>
    private IEnumerable<(string Scene, string Place, string Character, string Quest, string Phase, string Talk)> Talks() =>
        from place in season["places"]!
        from record in place["records"]!
        let talk = (string?)record["conversation"]
        where talk is not null && (record["questAction"] is not null || season["talks"]![talk]!.Any(page => (string?)page["type"] == "Reward"))
        select ((string?)place["scene"] ?? "", (string)place["itemContainer"]!, (string?)(record["item"] ?? place["item"]) ?? "", (string)record["questId"]!, (string)record["phase"]!, talk);
}
