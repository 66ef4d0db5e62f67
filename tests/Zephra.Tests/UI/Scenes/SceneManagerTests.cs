/*
 * Drives the scene manager through changes that succeed, fail, overlap or are given up. The
 * constructor writes small scenes and a config with transitions and fallbacks, and notes each
 * scene that comes or goes in a shared list. Change waits until a change is complete, while the
 * tests about overlapping changes call ChangeTo themselves and move time on by hand. The component
 * classes at the end are named in the scene JSON and provoke particular outcomes, such as a
 * preload that fails.
 */
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class SceneManagerTests : ScreenFixture
{
    /// <summary>
    /// C# runs this initializer before the base constructor, so the manager is fetched before
    /// ScreenFixture calls Managers.Initialize.
    /// </summary>
    private readonly ZephraSceneManager scenes = Managers.SceneManager;
    /// <summary>
    /// Holds "in" and "out" entries in the order of the events, so a scene that was given up can be
    /// recognised by its absence.
    /// </summary>
    private readonly List<string> seen = [];

    public SceneManagerTests()
    {
        Managers.SetupInjections(ServiceLocator.GetInstance<IInjector>());
        foreach (var name in (string[])["Hub", "Room", "Error"])
            WriteContent($"scenes/{name}.json", """{ "objects": [{ "name": "Context", "components": ["PlainContext"] }] }""");
        // Has no context component, which makes a change to it fail although the file exists.
        WriteContent("scenes/Empty.json", """{ "objects": [{ "name": "Nothing" }] }""");
        WriteContent("scenes/Hungry.json", """{ "objects": [{ "name": "Context", "components": ["HungryContext"] }] }""");
        WriteContent("templates/fade.json", """{ "name": "Fade", "rect": "stretch", "components": ["SceneTransitionFade"] }""");
        WriteContent("templates/none.json", """{ "name": "None", "rect": "stretch", "components": ["SceneTransitionNone"] }""");
        // Only the way from Hub to Room uses the template without a fade; other pairs get the
        // default. Hungry names Hub as its substitute, while Empty has no entry and therefore ends
        // in the Error scene.
        WriteContent("config/Scenes.json", """
            { "type": "GameConfig", "fields": { "scenes": {
              "defaultTransition": "templates/fade",
              "transitions": [{ "template": "templates/none", "from": "Hub", "to": "Room" }],
              "fallbacks": [{ "from": "Hungry", "to": "Hub" }]
            } } }
            """);
        GameConfig.Instance = App.Resources.Load<GameConfig>("config/Scenes");
        var isReady = false;
        // The flag is checked without running a frame, so the success callback has to come before
        // Initialize returns.
        scenes.Transitions.Initialize(() => isReady = true, () => { });
        Assert.True(isReady);
        scenes.SceneLoaded += scene => seen.Add("in " + scene.SceneName);
        scenes.SceneUnloaded += scene => seen.Add("out " + scene.SceneName);
    }

    [Fact]
    public void A_change_closes_what_belongs_to_the_old_scene_behind_its_transition()
    {
        Write("screen", """{ "id": "screen" }""");
        var early = Open("screen", "early");
        Change("Hub");
        // This screen was opened before there was a scene to leave, so the first change must not
        // close it. The screen and the view opened in Hub below do go with Hub.
        Assert.True(early.IsAlive());
        var hub = (PlainContext)scenes.Current!;
        Assert.Equal((true, "Hub"), (hub.IsLoaded, App.Scenes.Active.Name));

        var screen = Open("screen", "screen");
        AddTemplate("panel", """{ "name": "Panel", "rect": "stretch", "components": ["SimpleView"] }""");
        var view = Script.Finish(Managers.ViewManager.OpenTemplateAsync<SimpleView>("panel", "Front", default))!;
        Change("Error");

        Assert.False(view.IsAlive());
        // The context is dead by now, but its Hooks text can still be read. It shows that the
        // unload hook ran after the load hook.
        Assert.Equal((false, false, "loaded unloaded"), (screen.IsAlive(), hub.IsAlive(), hub.Hooks));
        Assert.Equal(["in Hub", "out Hub", "in Error"], seen);
        Assert.Null(App.Scenes.Find("Hub"));
        // The change is complete before this point; the extra second gives the transition time to
        // clear its layer.
        Script.RunSeconds(1);
        Assert.Equal(0, Managers.UIManager.GetLayer("Critical")!.ChildCount);
    }

    [Fact]
    public void A_screen_that_is_still_loading_does_not_open_over_the_next_scene()
    {
        Change("Hub");
        Write("late", "{}");
        // Only the layout of this one screen is held back. The switch is off again before the
        // change, so the screen is still waiting when Hub goes.
        Assets.IsSlow = true;
        var late = Open("late");
        Assets.IsSlow = false;

        Change("Room");
        Assert.False(late.IsAlive());
    }

    [Fact]
    public void What_a_scene_makes_as_it_starts_belongs_to_it_although_the_last_room_is_still_there()
    {
        WriteContent("scenes/Desk.json", """{ "objects": [{ "name": "Context", "components": ["PlainContext", "LampMaker"] }] }""");
        Change("Hub");
        Script.Finish(App.Scenes.Load("Empty").Completion);

        Change("Desk");

        // LampMaker does not say which scene its lamp belongs to. The lamp lands in Desk only if
        // Desk is already the active scene when its objects start.
        Assert.Equal("Desk", App.Scenes.FindByName("Lamp")!.Scene.Name);
    }

    [Fact]
    public void A_screen_that_fails_to_close_does_not_hold_the_player_back()
    {
        Change("Hub");
        Write("stubborn", """{ "id": "stubborn" }""");
        // Opened with its own type, because the Open helper of the fixture makes a plain
        // UILoadable, whose Close does not throw.
        Managers.UIManager.OpenByResourceId<StubbornScreen>("stubborn", "stubborn", "Front");

        Assert.Equal("Room", Change("Room").SceneName);
        Assert.Null(App.Scenes.Find("Hub"));
        // The exception from Close is reported once and does not stop the change.
        Assert.Single(Reported.Exceptions);
    }

    [Theory]
    [InlineData("Empty", "Error")]
    [InlineData("Hungry", "Hub")]
    public void A_scene_that_fails_gives_way_to_the_one_that_the_settings_name(string wanted, string shown)
    {
        Change("Room");

        // The caller gets the scene that is shown in the end, not the one it asked for: Empty
        // gives Error, and Hungry gives Hub.
        Assert.Equal(shown, Change(wanted).SceneName);

        Script.RunSeconds(1);
        Assert.Equal(shown, App.Scenes.Active.Name);
        Assert.Null(App.Scenes.Find(wanted));
        Assert.Empty(Assets.InUse);
        Assert.Equal(0, Managers.UIManager.GetLayer("Critical")!.ChildCount);
    }

    [Fact]
    public void Of_changes_that_overlap_only_the_last_one_takes_place()
    {
        Change("Hub");
        var first = scenes.ChangeTo("Error", CancellationToken.None);
        Script.RunSeconds(0.2);
        // Overtakes the change to Error, which has had only 0.2 seconds. Two frames later Room is
        // overtaken in turn by two more requests for Error.
        scenes.ChangeTo("Room", reloadIfSameAsCurrent: false);

        // While it loads it makes place again: none of its scene stays behind.
        Script.RunFrames(2);
        scenes.ChangeTo("Error", reloadIfSameAsCurrent: false);
        scenes.ChangeTo("Error", reloadIfSameAsCurrent: false);

        // The first caller still gets its result, since the last request leads to the same scene.
        // Room is missing from the list of events, and the three requests for Error leave one such
        // scene.
        Assert.Equal("Error", Script.Finish(first).SceneName);
        Script.RunSeconds(1);
        Assert.Equal(["in Hub", "out Hub", "in Error"], seen);
        Assert.Null(App.Scenes.Find("Room"));
        Assert.Single(App.Scenes.All, scene => scene.Name == "Error");
        Assert.Equal(0, Managers.UIManager.GetLayer("Critical")!.ChildCount);
    }

    [Fact]
    public void A_scene_that_is_given_up_while_it_prepares_itself_leads_to_no_other()
    {
        Change("Error");
        // Keeps the preload of HungryContext waiting, so the scene is there but neither loaded nor
        // failed when the next change comes.
        Assets.IsSlow = true;
        scenes.ChangeTo("Hungry", reloadIfSameAsCurrent: false);
        Script.RunSeconds(1);
        var hungry = App.Scenes.Find("Hungry")!.Roots[0].Get<HungryContext>()!;

        Assert.Equal("Room", Change("Room").SceneName);

        // The context hears that it failed, yet the fallback to Hub is not taken, because a newer
        // change has replaced it. Giving up is not reported as an exception either.
        Assert.Equal((false, "failed"), (hungry.IsAlive(), hungry.Hooks));
        Assert.Equal(["in Error", "out Error", "in Room"], seen);
        Assert.Empty(Assets.InUse);
        Assert.Empty(Reported.Exceptions);
    }

    [Fact]
    public void A_scene_that_is_left_can_be_entered_again_before_it_has_gone()
    {
        Change("Hub");
        scenes.ChangeTo("Room", reloadIfSameAsCurrent: false);

        // No frame runs between the two requests, so Hub is wanted again while it is still being
        // left.
        scenes.ChangeTo("Hub", reloadIfSameAsCurrent: false);
        Script.RunSeconds(3);

        Assert.Equal("Hub", scenes.Current!.SceneName);
        Assert.True(scenes.Current.IsAlive());
        Assert.True(scenes.IsCurrentOrInProgress("Hub"));
        Assert.False(scenes.IsCurrentOrInProgress("Room"));
    }

    [Fact]
    public void Who_waits_hears_that_there_is_nothing_to_wait_for()
    {
        // Replaces the Error scene with one that has no context. The last resort now fails as
        // well, and the waiting caller gets an exception instead of a substitute.
        WriteContent("scenes/Error.json", """{ "objects": [] }""");

        Assert.Throws<InvalidOperationException>(() => Change("Nowhere"));
        Assert.Throws<InvalidOperationException>(() => Change("Empty"));
        Assert.Equal("Can't load scene 'Nowhere'. It doesn't exist in the build settings.", Reported.Errors[0]);
        // After two failures the manager still carries out an ordinary change.
        Assert.Equal("Hub", Change("Hub").SceneName);
    }

    [Fact]
    public void Who_waits_for_a_change_that_fails_at_once_hears_of_it()
    {
        WriteContent("config/Bare.json", """{ "type": "GameConfig", "fields": { "errorSceneName": "Nowhere" } }""");
        GameConfig.Instance = App.Resources.Load<GameConfig>("config/Bare");

        // A fresh manager with a config whose error scene does not exist has nothing to fall back
        // on. The failure must reach the caller through the task.
        Assert.Throws<InvalidOperationException>(() => Script.Finish(new ZephraSceneManager().LoadSceneFromCatalog("nothing", default)));
    }

    [Fact]
    public void A_scene_of_the_asset_service_holds_its_template_until_it_goes()
    {
        AddTemplate("mini", """{ "name": "Mini", "components": ["PlainContext"] }""");

        Assert.Equal("mini", Script.Finish(scenes.LoadSceneFromCatalog("mini", default)).SceneName);
        // The template stays in use as long as the scene made from it lives, and is released on
        // the change to Hub.
        Assert.Equal(["mini"], Assets.InUse);
        Change("Hub");
        Assert.Empty(Assets.InUse);
        Assert.Equal(["in mini", "in Hub"], seen);

        // One that is given up while it still comes goes as soon as it is there.
        Assets.IsSlow = true;
        scenes.LoadSceneFromCatalog(new SceneContextData("mini"));
        Script.RunSeconds(1);
        Assert.Equal(["mini"], Assets.InUse);
        Change("Room");
        Script.Finish(App.Scenes.Load("Empty").Completion);
        // The template arrives only after Room has taken over. It must be released again without
        // mini appearing or becoming active.
        Assets.Deliver();
        Script.RunSeconds(1);
        Assert.Empty(Assets.InUse);
        Assert.Equal((null, "Room"), (App.Scenes.Find("mini"), App.Scenes.Active.Name));
    }

    /// <summary>
    /// Waits for the end of the change and passes on its exception, which the tests with
    /// Assert.Throws rely on.
    /// </summary>
    private SceneContextData Change(string scene) => Script.Finish(scenes.ChangeTo(scene, CancellationToken.None));
}

public class PlainContext : SceneContextBase
{
    public string Hooks { get; private set; } = "";

    protected override void OnLoaded() => Hooks = "loaded";

    /// <summary>
    /// Appends where the other hooks assign, so the text keeps the order: "loaded unloaded" means
    /// both ran, one after the other.
    /// </summary>
    protected override void OnUnloaded() => Hooks += " unloaded";

    protected override void OnLoadedFailed() => Hooks = "failed";
}

/// <summary>Wants an asset that there is not.</summary>
public sealed class HungryContext : PlainContext
{
    /// <summary>
    /// No test adds an asset with this key, so the preload fails, or stays pending while
    /// Assets.IsSlow is set.
    /// </summary>
    protected override void OnInitialize() => PreloadAsset<TextAsset>("bread");
}

public sealed class LampMaker : ZephraBehaviour
{
    protected override void OnStart() => _ = new SceneObject("Lamp");
}

public sealed class StubbornScreen : Zephra.UI.UILoadable
{
    public override void Close() => throw new InvalidOperationException("I stay.");
}
