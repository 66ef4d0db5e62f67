/*
 * Follows a loadable screen through its states: failed, closed while loading, destroyed, unloaded
 * and loaded again. The tests open or create a screen, hold its assets back where the moment
 * matters, and count the callbacks and events that arrive. They also check what is left behind,
 * such as assets in use, ids in the manager's map and children in the scene.
 */
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class LoadableTests : ScreenFixture
{
    [Fact]
    public void A_failed_load_is_heard_of_however_late_one_asks()
    {
        var screen = Open("missing");
        var heard = 0;

        // The load has already failed inside Open, so the handler is called while it is being
        // added. No frame has to run for the count to reach 1.
        screen.Failed += _ => heard++;
        screen.Loaded += _ => Assert.Fail("It has not loaded.");
        Assert.True(screen.IsFailed());
        Assert.Equal(1, heard);

        Script.RunFrames(2);
        Assert.False(screen.IsAlive());
        Assert.True(screen.IsFailed());
        // The scene object is gone by now, but the failure is remembered: the new handler is
        // called at once and the first one is not called again, which makes 2.
        screen.Failed += _ => heard++;
        Assert.Equal(2, heard);
        Assert.Equal(["Loadable Error: Failed to load main asset"], Reported.Errors);
    }

    [Fact]
    public void A_screen_that_is_closed_during_its_load_never_appears_and_leaves_nothing_behind()
    {
        Write("shop", """{ "id": "shop-id" }""");
        Assets.IsSlow = true;
        // The opener's id differs from the id in the layout. The screen never finishes loading,
        // and the opener's id must be out of the map once it is closed.
        var screen = Open("shop", "opener-id");
        var closed = 0;
        screen.Loaded += _ => Assert.Fail("It was closed.");
        screen.Closed += _ => closed++;

        screen.Close();
        // Closing twice must raise Closed only once.
        screen.Close();
        Assets.Deliver();
        Script.RunFrames(2);

        Assert.Equal(1, closed);
        Assert.Equal(LoadableState.Destroyed, screen.AssetState);
        Assert.Empty(Assets.InUse);
        Assert.False(Managers.UIManager.IsInMap("opener-id"));
    }

    [Fact]
    public void A_closed_screen_and_a_destroyed_component_hear_of_nothing_more()
    {
        Write("shop", "{}");
        var screen = Open("shop");
        var component = new SceneObject("awake").AddComponent<Probe>();
        var sleeper = new SceneObject("asleep");
        // This object is inactive before the component is added and stays so until it is
        // destroyed. It must still hear the first event, and its listener has to go without it
        // ever having been active.
        sleeper.SetActive(false);
        var heard = 0;
        foreach (var listener in new Component[] { screen, component, sleeper.AddComponent<Probe>() })
            listener.Listen<Told>(_ => heard++);
        EventBus.Instance.Publish(new Told());
        Assert.Equal(3, heard);

        screen.Close();
        component.Destroy();
        sleeper.Destroy();
        Script.RunFrames(2);
        // Listening on a component that is already destroyed must have no effect, so the second
        // event leaves the count at 3.
        component.Listen<Told>(_ => heard++);
        EventBus.Instance.Publish(new Told());
        Assert.Equal(3, heard);
    }

    [Fact]
    public void A_screen_waits_for_what_it_depends_on_and_can_be_emptied_and_loaded_again()
    {
        Write("needed", "{}");
        Write("shop", """{ "children": [{ "type": "probe", "instance-id": "a" }] }""");
        Assets.IsSlow = true;
        var announced = new List<object?>();
        EventBus.Instance.BindToEvent<SupportEvent>(happened => announced.Add(happened.EventObject));
        var screen = Managers.UIManager.CreateLoadableWithIds(typeof(UILoadable), null, "shop-id", "shop");
        // The dependency is registered before Load. Both assets are slow, so the state stays
        // Loading until Deliver, and the support event names the screen once it is loaded.
        screen.RegisterDependency<TextAsset>("needed");

        screen.Load();
        Assert.Equal(LoadableState.Loading, screen.AssetState);
        Assets.Deliver();
        Script.RunFrames();
        Assert.True(screen.IsLoaded());
        Assert.Equal([screen], announced);

        screen.Unload();
        Assert.Null(screen.GetComponentById("a"));
        Assert.Empty(Assets.InUse);
        screen.Load();
        Assets.Deliver();
        Script.RunFrames();
        Assert.NotNull(screen.GetComponentById("a"));
        // One child after the second load shows that the contents of the first were removed and
        // not doubled.
        Assert.Equal(1, screen.Transform.ChildCount);
    }

    [Fact]
    public void A_missing_part_is_named()
    {
        // The messages below contain the name of this constant as well as its value, so renaming
        // it changes what the test expects.
        const string CloseButton = "5becdb86";
        var screen = new SceneObject().AddComponent<UILoadable>();
        screen.ResourceId = "shop";

        var button = Assert.Throws<KeyNotFoundException>(() => screen.Part<ButtonUI>(CloseButton));
        // Without a type argument the message speaks of UIBase instead of ButtonUI.
        var any = Assert.Throws<KeyNotFoundException>(() => screen.Part(CloseButton));

        Assert.Equal("The layout shop has no ButtonUI CloseButton (5becdb86).", button.Message);
        Assert.Equal("The layout shop has no UIBase CloseButton (5becdb86).", any.Message);
    }

    /// <summary>
    /// Carries no data, since the tests only count how often it arrives.
    /// </summary>
    private sealed class Told : EventBase;
}
