/*
 * Checks that the names in quest files lead somewhere. The first test builds three sets of known
 * names, for places, signs and screens, and walks through the string values below config/Quests,
 * choosing the set by the member that holds the value. The second asks that each step of a flow
 * has an "in" member, whose value the first test checks.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Vyx2.MiniGames;
using Zephra.Core;

namespace EndToEnd.Content;

/// <summary>Flows and conversations name controls. A slip there would leave a player standing in the middle of a quest.</summary>
public sealed partial class QuestContentTests
{
    [Fact]
    public void What_a_quest_names_is_there()
    {
        var signs = Repository.ReadJson("config/Quests/IntroQuestUiConfig.json").SelectTokens("..questUiId").Select(id => (string)id!).ToHashSet();
        var screens = Repository.ReadJson("config/Quests/IntroQuestUiConfig.json").SelectTokens("..screens[*].name").Select(name => (string)name!).ToHashSet();
        // A place can be a layout, a fixed layer, an id that stands anywhere in the content, or
        // the card of a mini game. The comparison respects case.
        var places = Repository.ContentFiles("layouts", ".json").Select(file => Path.GetFileNameWithoutExtension(file)).Concat(Enum.GetNames<UIConfig.FixedLayers>())
            .Concat(Repository.TextsInContent().Where(text => text.Member is "instance-id" or "id").Select(text => text.Value))
            .Concat(MiniGameFactory.All.Select(game => game.CardId)).ToHashSet();

        // Empty strings and strings that stand directly in an array are passed over, as are
        // members that belong to none of the three kinds. The message gives the line in the file,
        // which the JSON reader has kept.
        Assert.None(
            from file in Repository.ContentFiles("config/Quests", ".json")
            from value in ((JContainer)Repository.ReadJson(file)).Descendants().OfType<JValue>()
            where value is { Type: JTokenType.String, Parent: JProperty } && ((string)value!).Length > 0
            let member = ((JProperty)value.Parent!).Name
            let known = PlaceMember().IsMatch(member) ? ("place", places)
                : member == "at" ? ("sign in IntroQuestUiConfig", signs)
                : member == "in" ? ("screen in IntroQuestUiConfig", screens)
                : default((string Kind, HashSet<string> Names)?)
            where known is { } names && !names.Names.Contains((string)value!)
            select $"content/{file}:{((IJsonLineInfo)value).LineNumber}: there is no {known.Value.Kind} \"{value}\" for {member}.");
    }

    /// <summary>Without it a hint would follow the player through the whole town.</summary>
    [Fact]
    public void Each_step_of_the_tour_names_its_screen()
    {
        var steps = Repository.ContentFiles("config/Quests/flows", ".json").SelectMany(file => Repository.ReadJson(file).SelectTokens("..Steps[*]")).ToList();

        // Assert.All accepts an empty list, so without this line a moved folder or a renamed
        // "Steps" would go unnoticed.
        Assert.NotEmpty(steps);
        Assert.All(steps, step => Assert.True(step["in"] is not null, $"{step} names no screen."));
    }

    /// <summary>
    /// Matches the whole member name in any case, including names that merely end in Loadable or
    /// LoadableId, such as "helpLoadableId".
    /// </summary>
    [GeneratedRegex(@"^(place|placeToShowId|alignConversationToId|WhereToPlaceId|TargetUiId|uiId|\w*Loadable|\w*LoadableId)$", RegexOptions.IgnoreCase)]
    private static partial Regex PlaceMember();
}
