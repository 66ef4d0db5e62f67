/*
 * Loads the packed rooms and props and checks that what they refer to exists and can be reached.
 * The runtime and a dictionary of all rooms by name are set up anew for each test. RoomWalks
 * answers where one can stand and which actions a room offers, TownDays goes through a year of
 * seasons, and the seed files tell what residents and festivals expect of a room. Findings go to
 * Assert.None as a list.
 */
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.Physics;
using Gallery.Offline;
using LocalBackend;
using Newtonsoft.Json.Linq;
using Vyx2;
using Vyx2.Rooms;
using Zephra.Core;

namespace EndToEnd.Content;

/// <summary>Checks the rooms and props as the build has packed them.</summary>
public sealed class RoomContentTests : IDisposable
{
    private const string FirstRoom = "basic_plaza";

    /// <summary>
    /// Must stay above the rooms: field initialisers run in the order of the text, and loading the
    /// rooms needs a running runtime.
    /// </summary>
    private readonly Runtime runtime = new(new RuntimeOptions().WithGameNames());
    /// <summary>
    /// The names come from the source files in the content folder, but the rooms themselves are
    /// loaded through App.Resources under those names.
    /// </summary>
    private readonly Dictionary<string, SceneObject> rooms = Repository.ContentFiles("rooms", ".json")
        .Select(file => Path.GetFileNameWithoutExtension(file)).ToDictionary(name => name, name => App.Resources.Load<SceneObject>($"rooms/{name}"));

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void On_every_day_of_the_year_all_seats_and_goals_can_be_reached_and_nothing_stands_in_the_place_of_another()
    {
        var strolls = Repository.ReadJson("seed/rooms.json")["strolls"]!;
        using var backend = new OwnBackend(new BackendSettings { HasSeason = true });
        // Made into a list so that each room is shown once and then used again for all the days;
        // otherwise the query below would show the rooms anew for each entry of the year.
        var shown = rooms.Values.Select(QuietRoom.Show).ToList();

        Assert.None(TownDays.Tell(
            from days in TownDays.Of(2027, backend.Server.Control)
            from room in shown
            from problem in days.ProblemsIn(room).Concat(LostStrollers(days, room))
            select problem));

        // A stroll is a pair of x and z on the ground, so y is 0. A room without strolls yields
        // nothing. The tolerance of 0.01 asks for the very place and not just for somewhere near
        // it.
        IEnumerable<(TownDays Days, string Problem)> LostStrollers(TownDays days, SceneObject room) =>
            from place in strolls[room.Name] ?? new JArray()
            where !new RoomWalks(room).CanReach(new Vector3((float)place[0]!, 0f, (float)place[1]!), within: 0.01f)
            select (days, $"{room.Name}: residents stroll to {place[0]}, {place[1]}, where they cannot stand.");
    }

    /// <summary>A prop that gives way does so in every room.</summary>
    [Fact]
    public void Where_a_season_takes_the_place_of_a_prop_it_does_so_in_every_room() => Assert.None(
        from file in Repository.ContentFiles("seed/seasons", ".json")
        let changes = Repository.ReadJson(file)["rooms"]!
        from prop in changes.SelectTokens("..insteadOf").Select(name => (string)name!).Distinct()
        from room in Repository.ContentFiles("rooms", ".json")
        where Repository.ReadJson(room)["props"]?.Any(standing => (string?)standing["prop"] == prop) == true
        where changes[Path.GetFileNameWithoutExtension(room)]?.Any(own => (string?)own["insteadOf"] == prop) != true
        select $"{file}: nothing stands in the place of {prop} in {room}. A copy without ConfigValue and HideIfOn could stay there.");

    /// <summary>A door may lead to a room that is not built yet.</summary>
    [Fact]
    public void Every_room_that_a_door_leads_to_has_a_way_back()
    {
        // Only rooms that exist and that some door leads to need a way back, so names of rooms not
        // yet built drop out here.
        var entered = rooms.Keys.SelectMany(DoorsOf).Where(rooms.ContainsKey).ToHashSet();
        // Grows from the first room backwards: each round adds one entered room with a door into
        // the set, until none is left to add. If A leads to the plaza and B only to A, then A is
        // added first and B in a later round.
        HashSet<string> leadingBack = [FirstRoom];
        while (entered.FirstOrDefault(room => !leadingBack.Contains(room) && DoorsOf(room).Any(leadingBack.Contains)) is { } next)
            leadingBack.Add(next);

        // Rooms that lead only to each other never get into the set and are reported here.
        Assert.None(entered.Except(leadingBack));

        // The action for the default room carries no name that is read here, so it stands for
        // FirstRoom. OfType drops the nulls that other actions give.
        IEnumerable<string> DoorsOf(string room) =>
            new RoomWalks(rooms[room]).Actions.Select(action => action is GoToDefaultRoomAction ? FirstRoom : (action as GoToRoomAction)?.Name).OfType<string>();
    }

    /// <summary>
    /// A festival without news is passed over, while news of an unknown room make the lookup throw.
    /// Inactive props count too. The prop must have a ConfigValue that begins with the id of the
    /// festival, and one of its actions must open a screen.
    /// </summary>
    [Fact]
    public void News_of_a_festival_lead_to_a_room_in_which_it_sells_something() => Assert.None(
        from festival in Repository.ReadJson("seed/festivals.json")
        let room = (string?)festival["news"]
        where room is not null && !rooms[room].GetAllInChildren<PropInfo>(includeInactive: true).Exists(prop =>
            prop.ConfigValue?.StartsWith((string)festival["id"]!, StringComparison.Ordinal) == true
            && prop.DeserializeInteractionOptions().AllActions().Any(action => action is OpenUIByTypeAction))
        select $"{festival["id"]}: {room}");

    /// <summary>What takes clicks in a room gets a layer for it, and other screens draw those layers too.</summary>
    [Fact]
    public void No_picture_of_a_prop_shares_its_object_with_a_collider() => Assert.None(
        from model in Repository.GeneratedFiles()
        where model.StartsWith("props/", StringComparison.Ordinal) && model.EndsWith("_prop_model.json", StringComparison.Ordinal)
        from collider in App.Resources.Load<SceneObject>(model.Replace("_prop_model.json", "", StringComparison.Ordinal)).GetAllInChildren<Collider>(includeInactive: true)
        where collider.Get<Renderer>() is not null
        select $"{model}: {collider.Name}");

    /// <summary>The build looks at the texts and sounds.</summary>
    [Fact]
    public void All_props_animations_screens_and_events_that_props_name_are_there()
    {
        // The models are read from the generated files, so that AddPropModelAction can be checked
        // against their asset names and each prop can be loaded by its own.
        var models = Repository.GeneratedFiles().Where(file => file.StartsWith("props/", StringComparison.Ordinal) && file.EndsWith("_prop_model.json", StringComparison.Ordinal))
            .Select(file => new RoomModelSerializerV3().DeserializeElementModel(App.Resources.Load<TextAsset>(file).Bytes)!).ToList();
        // Rooms and single props go through the same query. A prop has its PropInfo on the root
        // and a room has not, which is how isRoom tells them apart.
        var trees = rooms.Values.Concat(models.Select(model => App.Resources.Load<SceneObject>($"props/{model.AssetName}")));

        Assert.None(
            from tree in trees
            let props = tree.GetAllInChildren<PropInfo>(includeInactive: true)
            from prop in props
            from action in prop.DeserializeInteractionOptions().AllActions()
            let isRoom = tree.Get<PropInfo>() is null
            where !(action switch
            {
                // References to another prop are checked only in rooms, because a prop on its own
                // has no neighbours to find. If Find returns null, CanPlay is false, so a missing
                // prop and a missing animation are both reported.
                PlayAnimationOnADifferentPropAction play => !isRoom || CanPlay(props.Find(other => other.RoomId == play.PropId), play.Name),
                ChangePropVisibilityAction change => !isRoom || props.Exists(other => other.RoomId == change.PropId),
                PlayPropAnimationAction play => CanPlay(prop, play.Name),
                AddPropModelAction add => models.Exists(model => model.AssetName == add.AssetName),
                OpenUIByTypeAction open => open.LoadableType is not null,
                SendEventAction send => send.EventType is not null && send.ParameterTypes?.Contains(null) != true,
                _ => true,
            })
            select $"{tree.Name}: {prop.Name} names in {action.Type} what is not there.");

        // A prop without an Animator can play nothing, so naming an animation for it counts as a
        // mistake.
        static bool CanPlay(PropInfo? prop, string? name) => prop?.Get<Animator>() is { } animator && RoomProp.AnimationStateExists(animator, name ?? "");
    }
}
