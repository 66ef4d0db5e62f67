/*
 * Checks loading, unloading and keeping scenes, with scene files written to temporary content that
 * also owns the runtime. Load and Unload only hand back an operation; the work is finished while
 * Steps runs the loop. Event handlers write to calls, so one list proves both what happened and in
 * which order.
 */
namespace Engine.Tests;

public sealed class SceneTests : IDisposable
{
    private readonly TemporaryContent content = new();
    private readonly List<string> calls = [];

    private SceneManager Scenes => content.Runtime.Scenes;

    public void Dispose() => content.Dispose();

    [Fact]
    public void Two_copies_of_a_scene_come_and_go_one_by_one()
    {
        content.Write("scenes/Room.json", """{ "objects": [{ "name": "Floor", "tag": "floor" }, { "name": "Guest" }] }""");
        Scenes.Loaded += scene => calls.Add($"loaded {scene.Name} with {scene.Roots.Count}");
        // Throws on each load to show that a failing handler stops neither the loading nor the
        // events that follow.
        Scenes.Loaded += _ => throw new InvalidOperationException("expected by this test");
        Scenes.Unloaded += scene => calls.Add($"unloaded {scene.Name} with {scene.Roots.Count}");
        Scenes.ActiveChanged += (previous, next) => calls.Add($"from \"{previous.Name}\" to \"{next.Name}\"");
        Assert.Equal(["Room"], Scenes.Names);

        var first = Scenes.Load("Room");
        var second = Scenes.Load("Room");
        Assert.Equal((false, 0f), (first.IsDone, first.Progress));
        Steps(2);
        Assert.Equal((true, true, 1f), (first.IsDone, second.Completion.IsCompletedSuccessfully, first.Progress));
        var (room, copy) = (Scenes.All[1], Scenes.All[2]);
        Assert.NotEqual(room.Handle, copy.Handle);

        Scenes.Active = copy;
        // New objects join the active scene, here the copy, and so die with it.
        var made = new SceneObject("made here");
        var kept = copy.Roots[1];
        // Takes Guest out of the copy before the unload, which is why it survives.
        Scenes.Keep(kept);
        // The tag exists in both copies; the one loaded first wins, although the other is active.
        Assert.Same(room.Roots[0], Scenes.FindByTag("floor"));

        var unload = Scenes.Unload("Room");
        // Unloading waits for the next step, so the object still lives here.
        Assert.True(made.IsAlive());
        Steps(1);
        Assert.Equal((true, false, true, false), (unload.IsCompletedSuccessfully, made.IsAlive(), kept.IsAlive(), copy.IsLoaded));
        Assert.Same(room, Scenes.Active);
        // The active scene changes before the unload is reported, and by then the copy has no
        // roots left.
        Assert.Equal(["loaded Room with 2", "loaded Room with 2", "from \"\" to \"Room\"", "from \"Room\" to \"Room\"", "unloaded Room with 0"], calls);
    }

    [Fact]
    public void Each_of_two_scenes_has_its_own_main_camera()
    {
        content.Write("scenes/Room.json", """{ "objects": [{ "name": "Eye", "tag": "main camera", "components": ["Camera"] }] }""");
        Scenes.Load("Room");
        Scenes.Load("Room");
        Steps(2);

        var stage = content.Runtime.Stage;
        // The first scene is the unnamed one that exists from the start and has no camera.
        Assert.All(Scenes.All.Skip(1), scene => Assert.Same(scene, stage.GetMainCamera(scene)!.SceneObject.Scene));
        // The kept scene has no camera either, so the main camera of the stage stands in.
        Assert.Same(stage.MainCamera, stage.GetMainCamera(Scenes.Kept));
    }

    [Fact]
    public void An_unknown_scene_fails_to_load_and_is_no_trouble_to_unload()
    {
        var load = Scenes.Load("Nowhere");
        Assert.True(load.Completion.IsFaulted);
        Assert.True(Scenes.Unload("Nowhere").IsCompletedSuccessfully);
    }

    private void Steps(int count)
    {
        for (var i = 0; i < count; i++)
            content.Runtime.Loop.Step(0.01);
    }
}
