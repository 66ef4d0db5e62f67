/*
 * Runs the room viewer in a headless engine on the packed plaza, and checks taps, avatars, doors,
 * pickups, triggers, animations and the camera. The constructor starts the runtime, puts a
 * stripped plaza among the assets in memory and sets up a camera and a viewer. A test then calls
 * Load and acts on the viewer, while event handlers write what they hear into one shared list that
 * is compared in order. Time passes only when the loop is stepped, mostly through Wait, so
 * whatever needs frames must be waited for before it is checked.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Physics;
using Vyx2;
using Vyx2.Avatars;
using Vyx2.Creations;
using Vyx2.Rooms;
using Zephra.Core;
using Zephra.Tests;

namespace EndToEnd.Rooms;

/// <summary>The viewer with the plaza as the build has packed it.</summary>
public sealed class RoomViewerTests : IDisposable
{
    private const string Plaza = "basic_plaza";
    private const int Fountain = 10;
    private const int Statue = 120;
    /// <summary>
    /// A bench's seats have ids in a row, so the other seat of this one is 132.
    /// </summary>
    private const int SeatOfFlippedBench = 131;
    private const int Chair = 200;

    /// <summary>
    /// Field initializers run from top to bottom, so the runtime exists before the assets and the
    /// log are installed.
    /// </summary>
    private readonly Runtime runtime = new(new RuntimeOptions().WithGameNames());
    private readonly AssetsInMemory assets = AssetsInMemory.Install();
    private readonly RecordingLog log = RecordingLog.Install();
    private readonly List<string> heard = [];
    private readonly Camera camera;
    private readonly RoomViewer viewer;

    public RoomViewerTests()
    {
        _ = new EventBus();
        DataModels.Instance.Add(new ChatRoomPickups());
        new SceneObject("behaviours").AddComponent<BehaviourManager>();
        App.Screen.Resize(1280, 720);
        var plaza = App.Resources.Load<SceneObject>($"rooms/{Plaza}");
        // Music and the mannequin are taken out before the plaza goes among the assets, so the
        // rooms that the viewer loads come without them. The null-forgiving marks make the setup
        // fail if the plaza has neither.
        plaza.Get<AmbientMusic>()!.DestroyNow();
        plaza.GetInChildren<SkeletalMannequinRenderer>(includeInactive: true)!.SceneObject.DestroyNow();
        assets.Assets[$"rooms/{Plaza}"] = plaza;
        // The pot and its model serve the tests that add a prop to the loaded room.
        assets.Assets["pot"] = App.Resources.Load<SceneObject>("props/pot");
        assets.Assets["pot_prop_model"] = App.Resources.Load<TextAsset>("props/pot_prop_model");

        camera = new SceneObject("camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        (camera.IsOrthographic, camera.OrthographicSize) = (true, 10f);
        viewer = new SceneObject("viewer").AddComponent<RoomViewer>();
        viewer.ElementFactory = App.Resources.Load<UGCElementFactory>("config/UGCElementFactory");
        viewer.InteractionLayerMask = App.Layers.Mask("VYX2 Generic 0", "VYX2 Generic 2", "Default");
        // Bound before any load, so the expected lists start with "loaded", or with "error" where
        // the room cannot be had.
        viewer.OnRoomLoaded += () => heard.Add("loaded");
        viewer.OnRoomLoadingError += () => heard.Add("error");
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_tap_is_for_an_avatar_a_free_seat_or_the_floor_behind_what_has_no_use()
    {
        Load(Plaza);
        // A floor hit may lie a hair below zero and would then print as -0.0. With one added, both
        // sides of zero round to 1.0.
        viewer.ClickedOnFloor += hit => heard.Add($"floor {hit.Point.Y + 1f:0.0}");
        viewer.ClickedOnAvatar += id => heard.Add($"avatar {id}");
        viewer.InteractionRequested += id => heard.Add($"use {id}");
        AddAvatar(7, new Vector3(0f, 0f, -2f));
        var seat = viewer.GetRoomObjectPosition(SeatOfFlippedBench) + new Vector3(0f, 0.9f, 0f);

        Tap(new Vector3(0f, 1f, -2f));
        Tap(seat);
        // With this seat taken, the tap on the same point goes to the bench's other seat, 132.
        viewer.IncreaseObjectUsers(SeatOfFlippedBench);
        Tap(seat);
        // Now both seats are taken. The three taps that follow leave a single entry, a hit on the
        // floor, and the last of them comes after the viewer is disconnected.
        viewer.IncreaseObjectUsers(SeatOfFlippedBench + 1);
        Tap(seat);
        Tap(new Vector3(6.5f, 1f, -0.25f));
        viewer.SetConnected(false);
        Tap(Vector3.Zero);

        Assert.Equal(["loaded", "avatar 7", $"use {SeatOfFlippedBench}", $"use {SeatOfFlippedBench + 1}", $"floor {1f:0.0}"], heard);
    }

    [Theory]
    [InlineData(0.25f, "avatar 7")]
    [InlineData(-0.25f, "use 120")]
    public void A_tap_is_for_the_one_that_is_seen_in_front_also_within_the_box_of_a_thing(float nearer, string expected)
    {
        Load(Plaza);
        viewer.ClickedOnAvatar += id => heard.Add($"avatar {id}");
        viewer.InteractionRequested += id => heard.Add($"use {id}");
        // The same amount goes on to x and off z, which moves the avatar to one side of the statue
        // or the other as the camera sees it: 0.25 puts it in front, -0.25 behind.
        var place = viewer.GetRoomObjectPosition(Statue) + new Vector3(nearer, 0f, -nearer);
        var texture = new Texture(80, 180);
        // A fully opaque picture with its pivot at the feet, so the tapped point one unit above
        // them lies on visible pixels.
        texture.SetPixels([.. Enumerable.Repeat(Color.Red, 80 * 180)]);
        AddAvatar(7, place).SceneObject.AddComponent<SpriteRenderer>().Sprite = new Sprite(texture, pivot: new Vector2(0.5f, 0f));

        Tap(place + Vector3.UnitY);

        Assert.Equal(["loaded", expected], heard);
    }

    [Fact]
    public void An_avatar_stands_upright_follows_its_agent_and_faces_the_way_of_its_seat()
    {
        Load(Plaza);
        var avatar = AddAvatar(1, viewer.GetSpawnPoint());
        var goal = new Vector3(1f, 0f, 0f);
        // Starts the avatar away from the spawn point and above the floor, so it has to come down
        // to the goal as well as reach it.
        viewer.ForceAvatarPosition(1, Vector3.One);

        viewer.SendAvatarTo(1, goal);
        Wait(() => Maths.Same(avatar.Position, goal));

        Assert.Equal(1.155f, avatar.Transform.LocalScale.Y, 3);
        Assert.Equal([AvatarDirection.Right, AvatarDirection.Left], ((int[])[Chair, SeatOfFlippedBench]).Select(viewer.DeduceAvatarDirectionFromObjectFlippability));
    }

    [Fact]
    public void Who_comes_through_a_flipped_door_arrives_inside_the_room()
    {
        Load(Plaza);

        Assert.True(viewer.FindGatewayToRoomPosition("basic_beach", out var position, out _));
        // Compared by distance, as the position is computed and need not match to the last bit.
        Assert.True(Vector3.Distance(new Vector3(4.75f, 0f, 8.5f), position) < 0.001f);
        Assert.False(viewer.FindGatewayToRoomPosition("nowhere", out _, out _));
    }

    /// <summary>
    /// One index below the list and one past its end. As the default option, either leaves the
    /// chair without a use.
    /// </summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void An_index_that_a_prop_has_not_gives_no_option(int index)
    {
        Load(Plaza);
        var chair = viewer.GetRoomObjectById(Chair)!;
        chair.DefaultInteractionOption = index;

        Assert.Null(viewer.GetInteractionOptionFromObject(Chair, index));
        Assert.False(chair.IsInteractive);
    }

    [Fact]
    public void A_room_that_cannot_be_had_is_only_an_error()
    {
        // Load waits for a task that ends successfully, so a missing room must be told by the
        // event and must not throw.
        Load("nowhere");

        Assert.Equal(["error"], heard);
        Assert.Null(viewer.GetModel<RoomModel>());
        Assert.Empty(assets.InUse);
    }

    /// <summary>
    /// The first load is overtaken before any frame has passed, or after one.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_load_that_is_overtaken_ends_as_cancelled_and_leaves_no_scene_behind(int frames)
    {
        var first = viewer.LoadFromAsset(Plaza, CancellationToken.None);
        for (var i = 0; i < frames; i++)
            App.Loop.Step(0.02);
        Load(Plaza);

        Assert.True(first.IsCanceled);
        // The cancelled load tells neither "loaded" nor "error"; the only entry is from the second
        // one.
        Assert.Equal(["loaded"], heard);
        Assert.Single(App.Scenes.All, scene => scene.Name == Plaza);

        // Scene and assets are given back over some frames after the viewer is gone, so this has
        // to wait.
        viewer.SceneObject.Destroy();
        Wait(() => App.Scenes.Find(Plaza) is null && assets.InUse.Count == 0);
    }

    [Fact]
    public void A_pickup_comes_back_once_in_its_own_room_and_is_forgotten_when_it_goes()
    {
        var pickups = DataModels.Get<ChatRoomPickups>();
        // Three pickups, of which one may appear: the first has a model that cannot be loaded, and
        // the last belongs to another room.
        pickups.AddItem(Plaza, "broken", Vector3.Zero, "missing");
        pickups.AddItem(Plaza, "pot", Vector3.UnitX, "pot");
        pickups.AddItem("elsewhere", "pot", Vector3.Zero, "pot");
        Load(Plaza);
        // Read before the pickups are placed, since placing raises the highest id. The one that
        // fails must not use up an id, or the pot would get a later one.
        var id = viewer.HighestPropId + 1;

        var placing = viewer.PopulatePickups();
        Wait(() => placing.IsCompleted && viewer.HasRoomObjectWithId(id));

        Assert.True(Assert.Single(viewer.GetModel<RoomModel>()!.Elements!) is PropModel { Local: true, Position.X: 1f });
        Assert.Equal("RoomViewer - Failed to load a propmodel: missing", Assert.Single(log.Contexts, context => context?.StartsWith("RoomViewer", StringComparison.Ordinal) == true));
        viewer.GetRoomObjectById(id)!.Destroy();
        Wait(() => !viewer.HasRoomObjectWithId(id));
        Assert.DoesNotContain(viewer.GetAllProps(), prop => prop.Id == id);
    }

    [Fact]
    public void A_trigger_counts_an_avatar_of_two_colliders_once_and_takes_the_option_of_its_modifier()
    {
        Load(Plaza);
        viewer.TryGetPropFromId(Fountain, out var prop);
        (prop!.InteractionOptions, prop.ExitInteractionOption) = ([new(), new() { Modifier = "a" }, new() { Modifier = "b" }], 0);
        var trigger = prop.SceneObject.AddComponent<BoxCollider>();
        (trigger.IsTrigger, trigger.Size) = (true, new Vector3(6f));
        viewer.InteractionTriggered += (avatar, id, option) => heard.Add($"{avatar} {id} {option}");

        var avatar = AddAvatar(1, new Vector3(0f, 0f, 2f));
        // A second collider beside the one from AddAvatar. Both enter the trigger, yet only one
        // entry may be heard.
        avatar.SceneObject.AddComponent<BoxCollider>();
        // Set before the next frame, in which the trigger first notices the avatar. Both modifiers
        // match an option, and the result is 2, the option for "b", which the avatar has first.
        viewer.SetAvatarModifiers(1, ["b", "a"]);
        Wait(() => heard.Count == 2);
        // Takes the avatar out of the trigger, which is heard as the exit option 0.
        viewer.SetAvatarPosition(1, new Vector3(4f, 0f, -2f));
        Wait(() => heard.Count == 3);

        Assert.Equal(["loaded", "1 10 2", "1 10 0"], heard);
    }

    [Fact]
    public void The_options_that_a_document_gives_a_prop_are_dropped()
    {
        Load(Plaza);
        // The model brings an option of its own, but the prop made from it must not become
        // interactive.
        var forged = new PropModel { AssetName = "pot", InteractionOptions = [new() { Actions = [new GoToDefaultRoomAction()] }] };

        var adding = viewer.AddProp(forged, CancellationToken.None);
        Wait(() => adding.IsCompleted);

        Assert.False(viewer.GetAllProps().Single(prop => prop.Model == forged).IsInteractive);
    }

    [Fact]
    public void A_prop_is_out_of_use_for_as_long_as_its_animation_plays()
    {
        Load(Plaza);
        viewer.TryGetPropFromId(Fountain, out var fountain);
        var start = App.Clock.Time;

        var playing = new PropAnimationHandler(fountain!, "splash", interactive: false, setBackInteractive: true).PlayAndWait(CancellationToken.None);
        // Checked without a step in between: the prop must be out of use from the call on, not
        // from the next frame.
        Assert.False(fountain!.IsUsable);
        Wait(() => playing.IsCompletedSuccessfully);

        Assert.True(fountain.IsUsable);
        // The range leaves room for time that moves in steps of 0.02 seconds.
        Assert.InRange(App.Clock.Time - start, 1.35, 1.55);
    }

    [Fact]
    public void Two_who_use_a_thing_at_once_are_both_done_with_it_and_free_to_walk()
    {
        Load(Plaza);
        // The runner can only carry out the action once its handler is mapped, so this comes
        // before any request.
        ActionHandler.Map<PlayPropAnimationAction, PlayPropAnimationHandler>();
        viewer.TryGetPropFromId(Fountain, out var fountain);
        fountain!.InteractionOptions =
            [new() { Actions = [new PlayPropAnimationAction { Name = "splash", WaitToFinish = true }], FreePropWhenDone = true, BlockInteraction = true }];
        var runner = viewer.SceneObject.AddComponent<ActionRunner>();
        runner.SetControlledAvatarId(1);

        runner.InteractionRequested(1, Fountain, 0);
        runner.InteractionRequested(2, Fountain, 0);
        // No frame has passed, so both users are counted at the same time. Avatar 1 is the
        // controlled one, and its blocking option holds back further interaction until it is done.
        Assert.Equal((2, false), (fountain.CurrentUsers, viewer.InteractionEnabled));

        Wait(() => fountain.CurrentUsers == 0);
        Assert.True(viewer.InteractionEnabled);
    }

    [Fact]
    public void The_basic_camera_zooms_by_the_wheel_and_stops_at_the_rim()
    {
        var controller = viewer.SceneObject.AddComponent<BasicCameraController>();
        Load(Plaza);
        camera.OrthographicSize = 4.4f;
        // One notch of the wheel brings the size from 4.4 down to 4.
        App.Input.FeedWheel(Vector2.UnitY);
        App.Loop.Step(0.02);

        controller.CenterCameraOn(new Vector3(100f, 0f, -100f));

        Assert.Equal(4f, camera.OrthographicSize, 3);
        // The target lies far outside the room, so the camera stops where the lower edge of its
        // view, one orthographic size of 4 below its centre, meets the rim. The height is measured
        // along the camera's own axes because it looks down at an angle.
        Assert.Equal(viewer.ScrollRect.YMin + 4f, camera.Transform.WorldToLocalDirection(camera.Transform.Position).Y, 2);
    }

    private static void Wait(Func<bool> condition)
    {
        // At most 500 steps of 0.02 seconds, which is 10 seconds of game time. The condition is
        // tested before the first step and once more at the end, so it must hold still and have no
        // side effects.
        for (var frame = 0; frame < 500 && !condition(); frame++)
            App.Loop.Step(0.02);
        Assert.True(condition());
    }

    private void Load(string room)
    {
        var load = viewer.LoadFromAsset(room, CancellationToken.None);
        Wait(() => load.IsCompletedSuccessfully);
    }

    /// <summary>
    /// Only the point on the screen is passed on, so whatever lies in front of the given point can
    /// take the tap.
    /// </summary>
    private void Tap(Vector3 point) => viewer.HandleInputAction(camera.WorldToScreen(point).AsVector2());

    private RoomAvatar AddAvatar(int id, Vector3 position)
    {
        var avatar = new SceneObject { Tag = "Player" };
        avatar.AddComponent<RoomAvatar>();
        // Centred one unit up, which is the height at which the tests tap an avatar.
        avatar.AddComponent<BoxCollider>().Center = Vector3.UnitY;
        return viewer.AddAvatar(avatar, id, position, AvatarDirection.Right);
    }
}
