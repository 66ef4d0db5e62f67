/*
 * Checks how JSON layouts become element trees: the order of building, writing back, upright
 * variants, damaged values and screens nested in screens. Each test stores layouts under a
 * resource id with Write, opens one and looks up elements by instance id or name. Probe elements
 * record their making and their properties in the static Probe.Log, which makes the order visible.
 * Errors are gathered in Reported instead of stopping the load.
 */
using System.Numerics;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class LayoutTests : ScreenFixture
{
    /// <summary>
    /// The log is static and outlives a test, while xUnit makes a new instance for each test, so
    /// clearing it here keeps the tests apart.
    /// </summary>
    public LayoutTests() => Probe.Log.Clear();

    [Fact]
    public void A_layout_is_built_whole_before_its_elements_get_their_properties_and_can_be_written_back()
    {
        Write("shop", """
            { "name": "Shop", "children": [
                { "type": "probe", "instance-id": "a", "name": "outer", "text": "1", "position-x": 7, "width": 40, "offset-min-x": 5, "rotation-z": 450,
                  "children": [{ "type": "probe", "name": "inner", "text": "2", "anchor-min-x": 0.0625, "visible": false }] },
                { "type": "probe", "instance-id": "b", "name": "last" }
            ] }
            """);

        var screen = Open("shop", "shop-id");

        // The whole tree has to exist before the first property is set, parents before their
        // children in both passes. That way a property may refer to an element that stands later
        // in the layout.
        Assert.Equal(["made outer", "made inner", "made last", "set outer 1", "set inner 2", "set last "], Probe.Log);
        var outer = screen.GetComponentById<Probe>("a")!;
        // The layout also gives position-x and width, which would place the left edge elsewhere;
        // the explicit offset wins.
        Assert.Equal(5f, outer.RectTransform.OffsetMin.X);
        Assert.Same(outer, screen.GetComponentByName<Probe>("outer"));
        Assert.False(screen.GetComponentByName<Probe>("inner")!.Visible);

        outer.Text = "changed";
        // An element that does not count as coming from the layout is left out of the written
        // form, which is why a single child is expected below.
        screen.GetComponentById("b")!.FromLayout = false;
        var written = screen.ToJsonObject()!;
        Assert.Equal(("Shop", "shop-id", "shop"), (written["name"], written["id"], written["resource-id"]));
        var child = (Dictionary<string, object?>)Assert.Single((List<object?>)written["children"]!)!;
        // The rotation of 450 degrees comes back as 450 - 360 = 90.
        Assert.Equal(("probe", "changed", 90.0), (child["type"], child["text"], child["rotation-z"]));
        var inner = (Dictionary<string, object?>)Assert.Single((List<object?>)child["children"]!)!;
        // Written numbers are rounded to three decimals. 0.0625 lies exactly halfway and goes to
        // the even digit, 0.062, not to 0.063.
        Assert.Equal((0.062, false), (inner["anchor-min-x"], inner["visible"]));

        // Reading the written form again proves that it is a valid layout and carries the value
        // changed at run time, not the one from the first layout.
        Write("copy", JsonText.Write(written));
        Assert.Equal("changed", Open("copy").GetComponentById<Probe>("a")!.Text);
    }

    [Fact]
    public void An_element_changes_its_place_with_the_shape_of_the_window()
    {
        Write("shop", """
            { "children": [{ "type": "probe", "instance-id": "a", "position-x": 7, "width": 40, "height": 30, "upright": { "position-x": -5, "width": 90 } },
            { "type": "probe", "instance-id": "b", "width": 40, "aspect-is-locked": true, "aspect-lock-ratio": 2, "aspect-lock-constraint": 1, "upright": { "aspect-lock-ratio": 0.5 } }] }
            """);
        // The window is made upright before the screen opens, so the first load must already use
        // the "upright" values. They replace what they name and leave the rest: the width becomes
        // 90 while the height stays 30.
        Engine.App.Screen.Resize(540, 960);
        var screen = Open("shop");
        var (rect, locked) = (screen.GetComponentById("a")!.RectTransform, screen.GetComponentById("b")!.RectTransform);
        Assert.Equal((-5f, new Vector2(90f, 30f)), (rect.AnchoredPosition.X, rect.SizeDelta));
        // The width of 40 is kept and the height follows from the ratio: 40 / 0.5 = 80 upright,
        // and 40 / 2 = 20 once the window is wide again.
        Assert.Equal(new Vector2(40f, 80f), locked.Size);

        Engine.App.Screen.Resize(1280, 720);
        // An open screen takes up the new shape in a step of the loop, so one step has to run
        // before the values are read.
        Engine.App.Loop.Step(0.01);
        Assert.Equal((7f, new Vector2(40f, 30f)), (rect.AnchoredPosition.X, rect.SizeDelta));
        Assert.Equal(new Vector2(40f, 20f), locked.Size);
    }

    [Fact]
    public void Damage_in_a_layout_costs_no_more_than_the_damaged_part()
    {
        Write("shop", """
            { "children": [
                { "type": "buton", "name": "typo" },
                { "type": "probe", "instance-id": "a", "width": "wide", "height": 30 },
                { "type": "probe", "instance-id": "b", "text": 5, "width": 20 },
                { "type": "probe", "instance-id": "c", "text": "fine" },
                { "type": "button", "instance-id": "d", "hit-area": 7, "single-click-only": true },
                { "type": "container", "instance-id": "e", "layout-group-active": true, "layout-group-spacing": "wide", "layout-group-direction": 1, "children": 7 },
                { "type": "probe", "instance-id": "f", "layout-element-active": true, "layout-element-stretch": {}, "layout-element-min-size": 40 },
                { "type": "loadable", "name": "inner", "overlay": { "close-on-click": "perhaps" } }
            ] }
            """);

        var screen = Open("shop");

        Assert.True(screen.IsLoaded());
        // The damaged width falls back to 100, while the sound height beside it is still applied.
        Assert.Equal(new Vector2(100f, 30f), screen.GetComponentById("a")!.RectTransform.SizeDelta);
        Assert.Equal(20f, screen.GetComponentById("b")!.RectTransform.Width);
        Assert.Equal("fine", screen.GetComponentById<Probe>("c")!.Text);
        Assert.True(screen.GetComponentById<Zephra.UI.ButtonUI>("d")!.EnforceSingleClick);
        Assert.Equal(Zephra.UI.LayoutDirection.Vertical, screen.GetComponentById("e")!.ZepGroup!.Direction);
        Assert.Equal(40f, screen.GetComponentById("f")!.ZepElement!.MinSize);
        // The context names the screen, the type, the name and, in brackets, the instance id,
        // which this element does not have.
        Assert.Contains("shop: loadable \"inner\" []", Reported.ErrorContexts);
        // One error for each damaged spot: the type "buton", the width, the text, the hit-area,
        // the spacing, the children, the stretch and close-on-click.
        Assert.Equal(8, Reported.Errors.Count(error => error.Contains("buton") || error.Contains("Damaged value")));
    }

    [Fact]
    public void The_file_of_a_screen_inside_another_has_the_last_word()
    {
        Write("outer", """
            { "children": [{ "type": "loadable", "instance-id": "inner", "resource-id": "inner", "width": 10, "height": 20 }] }
            """);
        Write("inner", """{ "width": 99, "children": [{ "type": "probe", "name": "part" }] }""");

        var screen = Managers.UIManager.OpenByResourceId<UILoadable>("", "outer", "Front", dontDestroy: true);
        var inner = screen.GetComponentById<UILoadable>("inner")!;

        Assert.True(inner.IsLoaded());
        Assert.True(inner.DontDestroy);
        // The outer layout asks for 10 by 20. The inner screen's own layout names a width, which
        // wins, but no height, so 20 remains.
        Assert.Equal(new Vector2(99f, 20f), inner.RectTransform.SizeDelta);
        var written = (Dictionary<string, object?>)((List<object?>)screen.ToJsonObject()!["children"]!)[0]!;
        // The outer screen does not write the inner one's children, since they belong to the inner
        // resource. Asked directly, the inner screen does write them.
        Assert.False(written.ContainsKey("children"));
        Assert.True(inner.ToJsonObject()!.ContainsKey("children"));

        // Disposing the outer screen has to take the inner one along and give back the assets of
        // both, even though both were opened with dontDestroy.
        screen.Dispose();
        Assert.Equal(LoadableState.Destroyed, inner.AssetState);
        Assert.Empty(Assets.InUse);
    }
}
