/*
 * Assembles one room from its source: the constructor reads the map, the shell, the seasons and
 * the night, and Build joins them with props, scenery and spawn into a single tree. Placing goes
 * through PropOf, which finds the drawing and fills its placeholders, and then through PlaceProp
 * or PlaceScenery, which set position and flip. Ids are collected while Build runs, so a second
 * call on the same instance would report its own props as duplicates.
 */
using System.Numerics;
using ContentPacker.Seasons;
using Engine;
using Newtonsoft.Json.Linq;

namespace ContentPacker.Rooms;

/// <summary>Makes the scene that a room's file describes.</summary>
internal sealed class RoomScene
{
    private const float AroundBounds = 3f;
    private const int IdStep = 10;

    private readonly SourceValue room;
    private readonly RoomSources props;
    private readonly RoomMap map;
    private readonly RoomShell shell;
    private readonly RoomNight? night;
    private readonly List<SeasonInRoom> seasons;
    /// <summary>
    /// Holds only the ids of the room's own props; those of the seasons are not entered.
    /// </summary>
    private readonly HashSet<int> ids = [];

    public RoomScene(string name, SourceValue room, RoomSources props, RoomSources floors, RoomSources walls, IEnumerable<SeasonSource> seasons)
    {
        // Lists all entries a room may have, including those that only the map or the shell reads,
        // so a new one has to be added here too.
        this.room = room.Only("music", "sky", "backdrop", "walls", "ground", "closed", "edges", "map", "spawn", "finds", "props", "scenery", "objects", "night");
        this.props = props;
        map = new RoomMap(room, floors);
        shell = new RoomShell(room, map, floors, walls);
        // Listed reads the field and not the parameter, so the field has to be set before this.
        this.seasons = [.. seasons.Select(season => new SeasonInRoom(season, name, Listed("finds")))];
        night = room["night"] is { } source ? new RoomNight(source, floors, walls) : null;
    }

    public JObject Build(string name)
    {
        var placed = Tree.Object("Props").Holding([.. Listed("props").Select(PlaceOwn), .. seasons.SelectMany(PlaceSeason)]);
        var music = Tree.Component("AmbientMusic", new JObject { ["soundName"] = room["music"]?.Text });
        // Made into a list because both the day's room and the night use it; a lazy sequence would
        // build the shell twice.
        var empty = shell.Build().ToList();
        return Tree.Object(name, [Bounds(), Navigation(), music, .. night?.Music(room["music"]) ?? []]).Holding(
        [
            .. empty,
            .. night?.Build(empty, night.Scenery.Select(PlaceScenery)) ?? [],
            Spawn(),
            Tree.Object("Scenery").Holding(Listed("scenery").Select(PlaceScenery)),
            placed,
            .. Listed("objects").Select(node => node.ToJson()),
            .. seasons.SelectMany(season => season.Objects),
        ]);
    }

    private static (Vector2 At, bool IsFlipped) PlaceOf(SourceValue entry) => (entry.Need("at").Pair, entry["flip"]?.Flag ?? false);

    private IReadOnlyList<SourceValue> Listed(string name) => room[name]?.Items ?? [];

    private JObject PlaceOwn(SourceValue entry)
    {
        var id = entry.Only("id", "prop", "at", "flip", "with").Need("id");
        // 10 and 20 are fine; 0, 5, 15 and -10 are not.
        if (id.Whole < IdStep || id.Whole % IdStep != 0)
            throw id.Slip($"Ids start at {IdStep} and go in tens; seats take those between.");
        if (!ids.Add(id.Whole))
            throw id.Slip($"Another prop has the id {id.Whole}.");

        return PlaceProp(PropOf(entry), id.Whole, PlaceOf(entry));
    }

    /// <summary>
    /// Ids come from the season, so the checks in PlaceOwn do not apply. A prop is passed its
    /// switch as well, while a find has none and is never flipped.
    /// </summary>
    private IEnumerable<JObject> PlaceSeason(SeasonInRoom season) =>
    [
        .. season.Props.Select(own => PlaceProp(PropOf(own.Entry.Only("prop", "at", "flip", "with", "insteadOf"), own.Switch), own.Id, PlaceOf(own.Entry))),
        .. season.Finds.Select(find => PlaceProp(PropOf(find.Prop), find.Id, (find.At.Pair, false))),
    ];

    private JObject PlaceProp(Prop prop, int id, (Vector2 At, bool IsFlipped) place)
    {
        return prop.Build(id).Set("id", $"{id}").At(Isometry.OnFloor(place.At)).Flipped(place.IsFlipped);
    }

    /// <summary>
    /// Scenery gets no id. Only the sides towards lower x and higher z count as behind a wall: on a
    /// map of 10 by 8 squares, x = -6 or z = 5 does, but x = 6 does not, nor does x = -5, exactly
    /// on the edge.
    /// </summary>
    private JObject PlaceScenery(SourceValue entry)
    {
        var (at, isFlipped) = PlaceOf(entry.Only("prop", "at", "flip", "with"));
        return PropOf(entry).BuildScenery(isBehindWall: at.X < map.Area.XMin || at.Y > map.Area.YMax).At(Isometry.OnFloor(at)).Flipped(isFlipped);
    }

    private Prop PropOf(SourceValue entry, string? shownBy = null)
    {
        var drawing = props.NamedBy(entry.Need("prop"));
        // Only placeholders of this very prop may be filled. One may occur several times in the
        // metadata, hence the Distinct.
        var with = entry["with"]?.Only(drawing.Metadata.Blanks.Distinct());
        // "with" may be missing as long as the prop has no placeholders; the error arises only
        // when a blank asks for its value.
        return new Prop(drawing, drawing.Metadata.FilledBy(blank => with?[blank] ?? throw entry.Slip($"\"with\" has to say what \"{blank}\" is in {drawing.File.Path}.")), shownBy);
    }

    private JObject Spawn()
    {
        var numbers = room.Need("spawn").Numbers(4);
        // The four numbers are x and z of the middle, followed by the size in x and z.
        var (middle, size) = (new Vector2(numbers), new Vector2(numbers.AsSpan(2)));
        // Closed squares and the repetitions around the map are not open, so neither can hold the
        // middle of the spawn.
        if (!map.Pieces().Any(piece => piece.IsOpen && piece.Area.Contains(middle)))
            throw room.Need("spawn").Slip("The spawn lies where nobody can walk.");

        return Tree.Object("Spawn", Tree.Component("SpawnPoint", new JObject { ["Size"] = Tree.List(size) })).At(Isometry.OnFloor(middle));
    }

    /// <summary>
    /// Measures the room as the camera sees it, by four corners: lowest x and z for the left,
    /// highest x and z for the right, the far corner at the height of the walls for the top, and
    /// the near one on the floor for the bottom. The margin is then added outwards on each side.
    /// </summary>
    private JObject Bounds()
    {
        var area = map.Area;
        return Tree.Component("RoomBounds", new JObject
        {
            ["Left"] = Isometry.Seen(Isometry.OnFloor(area.Min)).X - AroundBounds,
            ["Right"] = Isometry.Seen(Isometry.OnFloor(area.Max)).X + AroundBounds,
            ["Top"] = Isometry.Seen(new Vector3(area.XMin, shell.WallHeight, area.YMax)).Y + AroundBounds,
            ["Bottom"] = Isometry.Seen(new Vector3(area.XMax, 0f, area.YMin)).Y - AroundBounds,
        });
    }

    /// <summary>
    /// Takes its open rectangles from the same pieces that Spawn checks, so the two agree on where
    /// avatars can walk.
    /// </summary>
    private JObject Navigation() => Tree.Component("NavigationSurface", new JObject
    {
        ["Area"] = Tree.List(map.Area),
        ["Open"] = new JArray(map.Pieces().Where(piece => piece.IsOpen).Select(piece => Tree.List(piece.Area))),
    });
}
