using ContentPacker.Rooms;
using Newtonsoft.Json.Linq;

namespace ContentPacker.Seasons;

/// <summary>What one season puts into one room. While another season runs, nothing of it is seen.</summary>
internal sealed class SeasonInRoom
{
    private const int IdStep = 10;
    private const int FindsAtATime = 10;

    private readonly SeasonSource season;
    private readonly string room;

    /// <param name="season">The season.</param>
    /// <param name="room">The room's name.</param>
    /// <param name="spots">Where something to find may lie in that room.</param>
    public SeasonInRoom(SeasonSource season, string room, IEnumerable<SourceValue> spots)
    {
        (this.season, this.room) = (season, room);
        var id = season.FirstPropId;
        Props = [.. season.PropsIn(room).Select(entry => (entry, NextId(), entry["insteadOf"] is { } other ? $"{season.Name}_{other.Text}" : season.Name))];
        Finds = season.RoomsWithFinds.Any(name => name.Text == room) ? [.. spots.Select(at => (season.Finds, at, NextId()))] : [];

        int NextId() => (id += IdStep) - IdStep;
    }

    /// <summary>With their ids and the switches that show them. What takes the place of another prop has its own, since a festival may keep that place.</summary>
    public IReadOnlyList<(SourceValue Entry, int Id, string Switch)> Props { get; }

    public IReadOnlyList<(SourceValue Prop, SourceValue At, int Id)> Finds { get; }

    /// <summary>The places of the story's characters, and what lays out the finds.</summary>
    public IEnumerable<JObject> Objects => season.Places.Where(place => place.Need("scene").Text == room).Select(Container).Concat(Finds.Count > 0 ? [FindsLayer()] : []);

    /// <summary>Other seasons may have a place of the same name.</summary>
    private JObject Container(SourceValue place) =>
        Tree.Object($"{season.Name}: {place.Need("itemContainer").Text}", "SeasonalEventItemContainer").At(Isometry.OnFloor(place.Need("at").Pair));

    private JObject FindsLayer() => Tree.Object($"Finds of {season.Name}", Tree.Component("PickupObject", new JObject
    {
        ["PickupId"] = season.Finds.Need("prop").Text, ["MaxPickup"] = FindsAtATime, ["AnimationName"] = "cheer",
        ["PlacementPositions"] = new JArray(Finds.Select(find => $"#{find.Id}")),
    }));
}
