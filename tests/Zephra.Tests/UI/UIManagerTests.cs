/*
 * Tests the manager that opens screens into layers, finds them by id and closes them. The layouts
 * are written first and then opened through the manager, by id, by screen type or inside a part of
 * another screen. Closing is checked in two ways: the id map is read straight away, while the
 * objects themselves are looked at after a few frames. Two tests cover neighbours of the manager,
 * the lift above an on-screen keyboard and the singleton base behaviour.
 */
using System.Numerics;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class UIManagerTests : ScreenFixture
{
    private static UIManager Screens => Managers.UIManager;

    [Fact]
    public void Screens_are_opened_found_and_closed_by_layer_and_id()
    {
        Write("shop", """{ "children": [{ "type": "probe", "instance-id": "a" }] }""");
        var first = Screens.OpenByResourceId<UILoadable>("shop-id", "shop", "Back", dontDestroy: true);
        var second = Screens.OpenByResourceId<UILoadable>("shop-id", "shop", "Front", showAtStart: false);
        var bar = Screens.OpenByResourceId<UILoadable>("bar-id", "shop", "ActivityBar");

        Assert.Same(first, Screens.GetFirstInstanceOf("shop-id"));
        Assert.Same(first.GetComponentById("a"), Screens.GetInstance("a"));
        // The hidden screen in Front still counts as topmost, even though the one in ActivityBar
        // was opened after it.
        Assert.Same(second, Screens.GetTopmost());
        Assert.Equal((true, false), (first.Visible, second.Visible));
        Assert.Same(Screens.GetLayer("Back"), first.Transform.Parent);

        Screens.CloseLayer("ActivityBar", keepPersistent: true);
        // Just the screen opened with dontDestroy outlives this call. Closing by id below takes
        // that one too.
        Screens.CloseAll(keepPersistent: true);
        Script.RunFrames(2);
        Assert.Equal([true, false, false], [first.IsAlive(), second.IsAlive(), bar.IsAlive()]);
        Screens.CloseAllInstancesOf("shop-id");
        Assert.False(Screens.IsInMap("shop-id"));
        // Closing an id that isn't open is reported as an error and doesn't throw.
        Screens.CloseFirstInstanceOf("shop-id");
        Assert.Equal(["Can't close the instance of: shop-id it is not open"], Reported.Errors);
    }

    [Fact]
    public void A_screen_is_gone_from_the_map_although_its_file_gave_it_another_id()
    {
        Write("shop", """{ "id": "new-id" }""");
        var screen = Open("shop", "old-id");
        Assert.Same(screen, Screens.GetFirstInstanceOf("new-id"));

        // The file renamed the screen while it loaded, so closing has to leave neither the id it
        // was opened with nor the new one in the map.
        screen.Close();

        Assert.False(Screens.IsInMap("old-id") || Screens.IsInMap("new-id"));
    }

    [Fact]
    public void A_screen_that_opens_in_a_part_of_another_builds_itself_in_the_size_that_it_has_there()
    {
        Write("room", """{ "width": 800, "height": 600, "children": [{ "type": "container", "instance-id": "shelf", "width": 300, "height": 200 }] }""");
        Write("shop", """{ "anchor-min-x": 0, "anchor-min-y": 0, "anchor-max-x": 1, "anchor-max-y": 1, "width": 0, "height": 0 }""");
        var shelf = Open("room").GetComponentById("shelf")!.RectTransform;

        var shop = Screens.OpenInside<SizedScreen>(shelf, id: "", "shop");

        // With anchors from 0 to 1 and a size of 0 the screen fills its parent. It can see 300 by
        // 200 during setup only if it is already attached to the shelf by then.
        Assert.Equal((shelf, new Vector2(300f, 200f)), (shop.Transform.Parent, shop.SizeAtFirst));
    }

    [Fact]
    public void A_screen_that_is_still_loading_opens_once_however_often_it_is_wanted_and_can_be_closed()
    {
        Write("map", """{ "id": "map-id" }""");
        Assets.IsSlow = true;
        Screens.OpenOnce<MapScreen>("Front");
        // Asked for again before the file has arrived, and once more after it has: both must find
        // the first request or screen and add none.
        Screens.OpenOnce<MapScreen>("Front");
        Assets.Deliver();
        Script.RunFrames(2);
        Screens.OpenOnce<MapScreen>("Front");
        Assert.Single(App.Scenes.FindAll<MapScreen>());

        Screens.CloseAll<MapScreen>(keepPersistent: false);
        Screens.OpenOnce<MapScreen>("Front");
        // Closes the screen while its file is still on the way. The later delivery must not bring
        // it to life.
        Screens.CloseAll<MapScreen>(keepPersistent: false);
        Assets.Deliver();
        Script.RunFrames(2);
        Assert.Empty(App.Scenes.FindAll<MapScreen>());
    }

    [Fact]
    public void The_layers_rise_above_an_on_screen_keyboard_and_come_back_softly()
    {
        var container = Screens.RootContainer!;
        // The keyboard is reported with an object in the layer selected, as it would be while
        // typing.
        App.Events.Select(Screens.GetLayer("Front")!.SceneObject);

        KeyboardManager.Report(100f);
        Script.RunSeconds(1);
        // 100 pixels of keyboard plus a margin of 10, turned from screen pixels into canvas units
        // by the scale factor.
        Assert.Equal(110f / Screens.RootCanvas!.ScaleFactor, container.RectTransform.AnchoredPosition.Y, 2f);

        KeyboardManager.Report(0f);
        Script.RunFrames(2);
        // Still above its resting place after two frames, which shows that it glides back and
        // doesn't jump.
        Assert.True(container.RectTransform.AnchoredPosition.Y > 1f);
        Script.RunSeconds(0.5);
        Assert.Equal(0f, container.RectTransform.AnchoredPosition.Y);
    }

    [Fact]
    public void A_second_object_of_a_singleton_gives_way_to_the_first()
    {
        var first = CountDown.Instance!;
        first.StartCounter("keeps it", 100f);
        var second = new SceneObject("second").AddComponent<CountDown>();
        Script.RunFrames(2);

        Assert.False(second.IsAlive());
        // The second object's removal must not clear the shared instance that belongs to the
        // first.
        Assert.True(CountDown.IsValid);
        Assert.Same(first, CountDown.Instance);
    }

    private sealed class MapScreen : UILoadable
    {
        /// <summary>
        /// OpenOnce is given a layer and no file, so the type itself has to name its resource.
        /// </summary>
        public MapScreen() => ResourceId = "map";
    }

    private sealed class SizedScreen : UILoadable
    {
        public Vector2 SizeAtFirst { get; private set; }

        protected override void SetupComponents()
        {
            base.SetupComponents();
            // Recorded during setup, because a later reading could not tell whether the size was
            // already right while the screen was being built.
            SizeAtFirst = RectTransform.Size;
        }
    }
}
