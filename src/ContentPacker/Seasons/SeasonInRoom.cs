using ContentPacker.Rooms;
using Newtonsoft.Json.Linq;

namespace ContentPacker.Seasons;

/// <summary>Everything that one season adds to one room. It is invisible while another season runs.</summary>
internal sealed class SeasonInRoom
{
    private const int IdStep = 10;
    private const int FindsAtATime = 10;

    private readonly SeasonSource season;
    private readonly string room;

    /// <param name="season">The season.</param>
    /// <param name="room">The room's name.</param>
    /// <param name="spots">Places in the room where the season's currency may lie.</param>
    public SeasonInRoom(SeasonSource season, string room, IEnumerable<SourceValue> spots)
    {
        (this.season, this.room) = (season, room);
        var id = season.FirstPropId;
        Props = [.. season.PropsIn(room).Select(entry => (entry, NextId(), entry["insteadOf"] is { } other ? $"{season.Name}_{other.Text}" : season.Name))];
        Finds = season.RoomsWithFinds.Any(name => name.Text == room) ? [.. spots.Select(at => (season.Finds, at, NextId()))] : [];

        int NextId() => (id += IdStep) - IdStep;
    }

    /// <summary>
    /// The season's props in the room, each with its id and the switch that shows it. A prop that replaces another has a switch of its own,
    /// since a festival may need the same place.
    /// </summary>
    public IReadOnlyList<(SourceValue Entry, int Id, string Switch)> Props { get; }

    public IReadOnlyList<(SourceValue Prop, SourceValue At, int Id)> Finds { get; }

    /// <summary>The places of the story's characters, and the object that lays out the season's currency.</summary>
    public IEnumerable<JObject> Objects => season.Places.Where(place => place.Need("scene").Text == room).Select(Container).Concat(Finds.Count > 0 ? [FindsLayer()] : []);

    /// <summary>Makes the place of a character. Its name contains the season, because other seasons may have a place of the same name.</summary>
    private JObject Container(SourceValue place) =>
        Tree.Object($"{season.Name}: {place.Need("itemContainer").Text}", "SeasonalEventItemContainer").At(Isometry.OnFloor(place.Need("at").Pair));

    private JObject FindsLayer() => Tree.Object($"Finds of {season.Name}", Tree.Component("PickupObject", new JObject
    {
        ["PickupId"] = season.Finds.Need("prop").Text, ["MaxPickup"] = FindsAtATime, ["AnimationName"] = "cheer",
        ["PlacementPositions"] = new JArray(Finds.Select(find => $"#{find.Id}")),
    }));
}
