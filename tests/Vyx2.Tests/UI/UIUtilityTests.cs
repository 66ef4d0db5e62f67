/*
 * Tests the layout and lifetime helpers of UIUtility, together with the delayed text update and
 * the AlphaController. The tests share a parent rectangle of 400 by 200 and a "shop" screen that
 * has one child with the id "place". Where loading matters, Assets.IsSlow holds the content back
 * until Assets.Deliver, so a helper can be called on a screen that is not loaded yet. Removals and
 * delayed changes show only after a step of the loop.
 */
using System.Numerics;
using Engine.Text;
using Engine.UI;
using Vyx2.Core;
using Vyx2.UI;
using Zephra.Tests.UI;
using Zephra.UI;

namespace Vyx2.Tests;

public sealed class UIUtilityTests : ScreenFixture
{
    private readonly RectTransform parent;

    public UIUtilityTests()
    {
        parent = Rect("parent", null);
        parent.SetSize(new Vector2(400f, 200f));
        Write("shop", """{ "type": "loadable", "instance-id": "", "name": "Shop", "children": [{ "type": "probe", "instance-id": "place", "name": "Place" }] }""");
    }

    [Fact]
    public void A_target_takes_the_place_of_its_placeholder()
    {
        var placeholder = Rect("placeholder", parent);
        var last = Rect("last", parent);
        placeholder.SetSize(new Vector2(50f, 20f));
        placeholder.AnchoredPosition = new Vector2(10f, 0f);
        var target = Rect("target", null);

        // Puts the target directly before the placeholder among its siblings and gives it the same
        // size and position. The placeholder itself stays.
        UIUtility.AddAtPlaceholder(target, placeholder);
        Assert.Equal(["target", "placeholder", "last"], parent.Children.Select(child => child.Name));
        Assert.Equal((50f, placeholder.Position), (target.Width, target.Position));

        UIUtility.ReplacePlaceholder(target, placeholder);
        // The replaced placeholder is gone from the children only after a step of the loop.
        App.Loop.Step(0.02);
        Assert.Equal(["target", "last"], parent.Children.Select(child => child.Name));
    }

    [Fact]
    public void A_screen_gets_as_wide_as_its_placeholder_and_is_found_from_there()
    {
        var placeholder = Rect("placeholder", parent);
        placeholder.SetSize(new Vector2(50f, 20f));
        // The fit is asked for while the screen is still loading, so it has to hold once the
        // content has arrived.
        Assets.IsSlow = true;
        var screen = Open("shop", "shop-id");

        UIUtility.AddAtPlaceholderAndScaleUniformlyToFitHorizontally(screen, placeholder);
        Assets.Deliver();
        App.Loop.Step(0.02);

        // The screen is scaled, not resized, so its width counts only when multiplied by its
        // scale. It hangs beside the placeholder, under the same parent.
        Assert.Equal((50f, "parent"), (screen.RectTransform.Width * screen.RectTransform.LocalScale.X, screen.Transform.Parent!.Name));
        // The search starts at the placeholder, yet finds an element inside the neighbouring
        // screen. An unknown id gives null.
        Assert.Equal("Place", placeholder.TryGetClosestUiById<UIBase>("place")?.Name);
        Assert.Null(placeholder.TryGetClosestUiById<UIBase>("nowhere"));
    }

    [Fact]
    public void A_new_pivot_leaves_the_rectangle_where_it_is()
    {
        var rectangle = Rect("rectangle", parent);
        rectangle.SetSize(new Vector2(200f, 40f));
        // Scale and rotation, on the rectangle and on its parent, make the test strict: a position
        // corrected only by the unscaled, unrotated size would move the corners.
        rectangle.LocalScale = new Vector3(0.5f);
        parent.LocalEuler = new Vector3(0f, 0f, 30f);
        rectangle.LocalEuler = new Vector3(0f, 0f, 60f);
        var before = Corners(rectangle);

        UIUtility.SetPivot(rectangle, new Vector2(0f, 1f));

        Assert.Equal(new Vector2(0f, 1f), rectangle.Pivot);
        Assert.All(before.Zip(Corners(rectangle)), pair => Assert.True(Vector3.Distance(pair.First, pair.Second) < 0.001f));
    }

    [Fact]
    public void A_screen_that_is_closed_while_it_loads_disappears_at_once()
    {
        Assets.IsSlow = true;
        var screen = Open("shop", "shop-id");
        Assert.True(UIUtility.IsUIVisibleInScene("shop-id"));

        // Closing during the load hides the screen at once, but it stays in the manager's map
        // until the load has ended. Code that asks IsInMap can therefore still find a screen that
        // is no longer visible.
        UIUtility.TryCloseUiOnScene("shop-id");
        Assert.False(UIUtility.IsUIVisibleInScene("shop-id"));
        Assert.True(Managers.UIManager.IsInMap("shop-id"));

        Assets.Deliver();
        App.Loop.Step(0.02);
        // Two steps pass after the delivery before the screen is checked to be out of the map and
        // destroyed.
        App.Loop.Step(0.02);
        Assert.False(Managers.UIManager.IsInMap("shop-id"));
        Assert.False(screen.IsAlive());
    }

    [Fact]
    public void Screens_inside_others_outlive_their_scene_with_them()
    {
        var outer = Open("shop", "shop-id");
        outer.SetOptions(dontDestroy: true);
        App.Loop.Step(0.02);

        var inner = UIUtility.LoadLoadableTypeIntoContainer<UILoadable>("place", dontDestroy: false);
        // The inner screen was loaded with dontDestroy false and takes over true from the outer
        // one, so it isn't lost when the scene changes while its parent remains.
        UIUtility.SynchronizeDontDestroyWithParent(inner.SceneObject);

        Assert.Equal("Place", inner.Transform.Parent!.Name);
        Assert.True(inner.DontDestroy && UIUtility.IsParentDontDestroy(inner.SceneObject));

        // Applies to the screens below the given object. The outer one stands above it and keeps
        // its own setting.
        UIUtility.SetChildrenLoadableDontDestroy(inner.Transform.Parent.SceneObject, dontDestroy: false);
        Assert.True(outer.DontDestroy && !inner.DontDestroy);
    }

    [Fact]
    public void A_bubble_is_as_wide_as_its_text_up_to_a_limit()
    {
        var bubble = Rect("bubble", parent);
        // The width at the start, 290, is also the limit. The text has margins of 20 on two sides,
        // which leaves 250 for the letters.
        bubble.SetSize(new Vector2(290f, 40f));
        var element = UIBaseElementsMap.Create<TextUI>(bubble);
        element.RectTransform.Stretch(20f, 0f, 20f, 0f);
        // Without best fit and wrapping the text keeps its natural width on one line, and that
        // width is what the bubble is fitted to.
        element.TextSizeSettings.FromData(new Dictionary<string, object?> { ["inline-best-fit"] = false, ["inline-wrapping"] = false });

        UIUtility.FitTextBubbleToTextfield(element, new string('m', 100));
        Assert.Equal(290f, bubble.Width, 1);

        UIUtility.FitTextBubbleToTextfield(element, "hi");
        // The margins alone take 40, so a short text makes the bubble only a little wider than
        // that.
        Assert.InRange(bubble.Width, 45f, 120f);

        // The new text must not appear before the frame has ended, so the old one is still read on
        // the next line.
        _ = WaitForEndOfFrameAndUpdateText.Execute(element, "later");
        Assert.Equal("hi", element.GetText());
        App.Loop.Step(0.02);
        Assert.Equal("later", element.GetText());
    }

    [Fact]
    public void A_graphic_fades_to_what_its_state_asks_for()
    {
        var image = parent.SceneObject.AddComponent<Image>();
        var alphas = new List<float>();
        var controller = new AlphaController(image, semiValue: 0.5f, minValue: 0f, maxValue: 1f);
        controller.AlphaValueChanged += alphas.Add;

        controller.SwitchTo(AlphaController.AlphaState.Semi);
        App.Loop.Step(0.3);
        // The base colour changes in the middle of the fade. BaseColorChanged tells the
        // controller, and the fade has to end in the new colour with the alpha of the state, 0.5.
        image.Color = Color.Red;
        controller.BaseColorChanged();
        // Five steps of 0.3 seconds give the fade time to finish.
        for (var i = 0; i < 5; i++)
            App.Loop.Step(0.3);

        Assert.Equal(Color.Red.WithAlpha(0.5f), image.Color);
        Assert.Equal(0.5f, alphas[^1]);
    }

    /// <summary>
    /// With rect set the object gets a RectTransform, which the cast relies on. A null parent
    /// leaves it without one.
    /// </summary>
    private static RectTransform Rect(string name, Transform? parent) => (RectTransform)new SceneObject(name, parent, rect: true).Transform;

    /// <summary>
    /// The array must have room for four corners, which GetWorldCorners fills in.
    /// </summary>
    private static Vector3[] Corners(RectTransform rectangle)
    {
        var corners = new Vector3[4];
        rectangle.GetWorldCorners(corners);
        return corners;
    }
}
