/*
 * Checks how PersistentUIManager loads, shows and hides the overlays that outlast a single screen.
 * The tests ask for overlays, run frames so that loading can go on, and then read readiness,
 * visibility or the recorded loading events. An overlay cannot be made while its template or
 * layout is missing, which several tests use by adding it late; others hold assets back with
 * Assets.IsSlow and let them go with Assets.Deliver.
 */
using Vyx2.Hud;
using Zephra.Tests.UI;
using Zephra.UI;

namespace Vyx2.Tests;

public sealed class PersistentUITests : ScreenFixture
{
    private readonly PersistentUIManager overlays = PersistentUIManager.Instance;
    private readonly List<PersistentUIType> announced = [];

    public PersistentUITests()
    {
        Managers.SetupInjections(ServiceLocator.GetInstance<IInjector>());
        EventBus.Instance.BindToEvent<LoadingPersistentUIEvent>(loaded => announced.Add(loaded.Type));
        // The bottom right overlay can be loaded in every test; the other two come only where a
        // test adds them.
        Write("main_ui_bottom_right", """{ "id": "features" }""");
    }

    [Fact]
    public void What_is_asked_of_an_overlay_waits_until_it_can_be_made()
    {
        var seen = new List<string>();
        // There is no template yet, so the load fails with one reported exception. The callback
        // must be kept and not dropped.
        overlays.SetVisibility(PersistentUIType.MainUITopLeft, true, _ => seen.Add("first"));
        Script.RunFrames(2);
        Assert.False(overlays.PersistentUiIsReady(PersistentUIType.MainUITopLeft, out _));
        Assert.Single(Reported.Exceptions);

        AddTemplate("vyx2_main_ui_top_left", """{ "name": "Corner", "rect": "stretch", "components": ["MainUITopLeft"] }""");
        Assets.IsSlow = true;
        overlays.SetVisibility(PersistentUIType.MainUITopLeft, true, _ => seen.Add("second"));
        // This is the last wish before the load ends, so the overlay comes up hidden although it
        // was asked to show twice.
        overlays.SetVisibility(PersistentUIType.MainUITopLeft, false, _ => seen.Add("third"));
        Script.RunFrames(2);
        Assert.Empty(seen);
        Assets.Deliver();
        Script.RunFrames(2);

        // The callbacks run in the order of asking, including the one from the failed attempt, and
        // the overlay is announced only once.
        Assert.Equal(["first", "second", "third"], seen);
        Assert.True(overlays.PersistentUiIsReady(PersistentUIType.MainUITopLeft, out var corner));
        Assert.False(corner!.SceneObject.ActiveSelf);
        Assert.Equal([PersistentUIType.MainUITopLeft], announced);
    }

    [Fact]
    public void A_scene_shows_its_own_overlays_and_keeps_the_others_for_later()
    {
        AddTemplate("vyx2_main_ui_top_left", """{ "name": "Corner", "rect": "stretch", "components": ["MainUITopLeft"] }""");
        overlays.ShowUISet(PersistentUIType.MainUIBottomRight, PersistentUIType.MainUITopLeft);
        Script.RunFrames(2);
        // Closes the screens as a change of scene would, but keeps the persistent overlays.
        Managers.ViewManager.CloseAll(force: false);
        Managers.UIManager.CloseAll(keepPersistent: true);
        overlays.ShowUISet(PersistentUIType.MainUIBottomRight);
        Script.RunFrames(2);

        Assert.True(IsShown(PersistentUIType.MainUIBottomRight));
        Assert.False(IsShown(PersistentUIType.MainUITopLeft));
        // An empty set hides whatever is shown.
        overlays.ShowUISet();
        Assert.False(IsShown(PersistentUIType.MainUIBottomRight));
        // Each overlay was loaded once; showing the bottom right one again did not load it anew.
        Assert.Equal(2, announced.Count);
    }

    /// <summary>
    /// One overlay comes from a template and the other from a layout file, and a failed load must
    /// be tried again for both.
    /// </summary>
    [Theory]
    [InlineData(PersistentUIType.MainUITopLeft)]
    [InlineData(PersistentUIType.MainUITop)]
    public void An_overlay_whose_file_does_not_come_is_made_again_without_being_asked_for(PersistentUIType type)
    {
        overlays.ShowUISet(type);
        Script.RunFrames(3);
        Assert.False(IsShown(type));

        AddTemplate("vyx2_main_ui_top_left", """{ "name": "Corner", "rect": "stretch", "components": ["MainUITopLeft"] }""");
        Write("main_ui_top", """{ "id": "top" }""");
        // Nothing asks for the overlay again in this time, so only the manager's own retry can
        // bring it.
        Script.RunSeconds(4);

        Assert.True(IsShown(type));
    }

    [Fact]
    public void An_overlay_that_has_loaded_is_as_visible_as_was_asked_for_last()
    {
        Write("main_ui_top", """{ "id": "top" }""");
        Assets.IsSlow = true;
        overlays.ShowUISet(PersistentUIType.MainUITop);
        Script.RunFrames(2);
        // Takes the wish back while the layout is still on its way; the late load must not show
        // the overlay.
        overlays.ShowUISet();
        Assets.Deliver();
        Script.RunFrames(5);
        Assert.False(IsShown(PersistentUIType.MainUITop));

        overlays.ShowUISet(PersistentUIType.MainUITop);
        // No frame runs in between, because an overlay that is already loaded is shown at once.
        Assert.True(IsShown(PersistentUIType.MainUITop));
    }

    [Fact]
    public void An_overlay_that_comes_late_does_not_cover_the_screen_that_was_opened_meanwhile()
    {
        AddTemplate("vyx2_main_ui_top_left", """{ "name": "Corner", "rect": "stretch", "components": ["MainUITopLeft"] }""");
        Write("studio", """{ "id": "studio" }""");
        overlays.ShowUISet(PersistentUIType.MainUIBottomRight);
        Assets.IsSlow = true;
        overlays.ShowUISet(PersistentUIType.MainUIBottomRight, PersistentUIType.MainUITopLeft);
        Script.RunFrames(2);
        // The screen opens while the corner is still held back, so the corner is added after it.
        var studio = Managers.UIManager.OpenByResourceId<UILoadable>("studio", "studio", "Back");
        Assets.Deliver();
        Script.RunFrames(3);

        Assert.True(overlays.PersistentUiIsReady(PersistentUIType.MainUITopLeft, out var corner));
        // Siblings with a lower index are drawn first, so the corner lies beneath the studio.
        Assert.True(corner!.SiblingIndex < studio.Transform.SiblingIndex);
    }

    /// <summary>
    /// An overlay that is not ready counts as not shown. The whole hierarchy is asked, so a hidden
    /// parent hides it too.
    /// </summary>
    private bool IsShown(PersistentUIType type) => overlays.PersistentUiIsReady(type, out var rect) && rect!.SceneObject.ActiveInHierarchy;
}
