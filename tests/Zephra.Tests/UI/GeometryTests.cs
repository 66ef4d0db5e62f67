/*
 * Checks the arithmetic of rectangles: paddings and offsets against a parent, differences of scale
 * between two rectangles, and conversion between screen fractions, canvas places and what the
 * camera sees. Add makes the square rectangles that the tests measure.
 */
using System.Numerics;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class GeometryTests : ScreenFixture
{
    private static RectTransform Canvas => Screens.RootCanvas!.RectTransform;

    private static UIManager Screens => Managers.UIManager;

    [Fact]
    public void Offsets_go_round_the_clock_and_paddings_go_by_axis()
    {
        var child = Add("child", Add("parent", Canvas, 200f));

        child.FitToParentWithRelativePadding(new Vector4(0.1f, 0.2f, 0.3f, 0.4f));
        // The order is left, right, top, bottom: the anchors run from 0.1 to 1 - 0.2 across and
        // from 0.4 to 1 - 0.3 upwards.
        Assert.Equal((new Vector2(0.1f, 0.4f), new Vector2(0.8f, 0.7f)), (child.AnchorMin, child.AnchorMax));
        Assert.Equal(0.3f, child.RelativePadding().Z, 0.001f);

        child.FitToParent();
        child.SetOffsets(new Vector4(10f, 20f, 30f, 40f));
        // Here the order is left, top, right, bottom. The parent spans -100 to 100, so the child
        // runs from -90 to 70 across and from -60 to 80 upwards.
        Assert.Equal(new Rect(-90f, -60f, 160f, 140f), Rect.FromEdges(
            child.LocalPosition.X + child.Area.XMin, child.LocalPosition.Y + child.Area.YMin,
            child.LocalPosition.X + child.Area.XMax, child.LocalPosition.Y + child.Area.YMax));
        Assert.Equal(new Vector4(10f, 20f, 30f, 40f), child.GetOffsets());
        // The left and right offsets are taken off: 300 - 10 - 30.
        Assert.Equal(260f, child.GetWidthBasedOnParentSize(300f));
    }

    [Fact]
    public void Scales_are_compared_below_what_two_rectangles_have_in_common()
    {
        var group = Add("group", Canvas);
        group.LocalScale = new Vector3(2f);
        var (inside, beside, outside) = (Add("inside", group), Add("beside", group), Add("outside", Canvas));

        // Both lie in the group, so its scale of 2 cancels out; against one outside it counts, as
        // 2 or as 0.5 depending on the direction.
        Assert.Equal(Vector3.One, inside.GetParentScaleDifference(beside));
        Assert.Equal(new Vector3(2f), inside.GetParentScaleDifference(outside));
        Assert.Equal(new Vector3(0.5f), outside.GetParentScaleDifference(inside));
    }

    [Fact]
    public void Places_can_be_given_in_fractions_of_the_screen()
    {
        // Lets the canvas take its size before places are worked out from it.
        Script.RunFrames();
        var corner = UIExtensions.PercentageToPosition(new Vector2(1f, 0.5f));

        Assert.Equal(Canvas.Area.XMax, corner.X, 0.1f);
        Assert.Equal(0f, corner.Y, 0.1f);
        Assert.Equal(1f, UIExtensions.PositionToPercentage(corner).X, 0.001f);

        var element = Add("element", Canvas);
        Assert.True(element.IsFullyVisibleFrom(Screens.Camera));
        element.AnchoredPosition = corner;
        // The element's middle is now on the right edge of the screen, so its two left corners
        // remain in view.
        Assert.Equal(2, element.CountCornersVisibleFrom(Screens.Camera));
        Assert.Equal(corner.X, UIExtensions.GetCanvasPosition(element.Position, Screens.RootCanvas!).X, 0.1f);
    }

    /// <summary>
    /// The cast relies on rect: true, which gives the object a RectTransform.
    /// </summary>
    private static RectTransform Add(string name, Transform parent, float size = 100f)
    {
        var rect = (RectTransform)new SceneObject(name, parent, rect: true).Transform;
        rect.SizeDelta = new Vector2(size);
        return rect;
    }
}
