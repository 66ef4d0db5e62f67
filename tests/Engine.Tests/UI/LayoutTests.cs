/*
 * Checks how rows, columns, fitters and custom groups size and place their children, by comparing
 * rectangles after a layout pass. Box creates an object of a given size under a parent,
 * runtime.Loop.Step runs the pending layout, and Places reads the results as distances from the
 * parent's upper-left corner with y down. Stairs and Restless are small layout classes that
 * exercise the base class for custom groups and the guard against endless rebuilding. Changes made
 * between two steps show whether the layout notices them by itself.
 */
using System.Numerics;
using Engine.UI;

namespace Engine.Tests;

public sealed class LayoutTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly Canvas canvas;

    public LayoutTests()
    {
        canvas = new SceneObject("canvas").AddComponent<Canvas>();
        canvas.Enabled = false;
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_row_shares_its_width_by_what_its_children_ask_for()
    {
        var row = Box<RowGroup>("row", canvas.Transform, 400f, 100f);
        // The order is left, right, top, bottom: children start at x 10 and y 5, and their height
        // is 100 - 5 - 15 = 80.
        row.Padding = new Padding(10, 30, 5, 15);
        row.Spacing = 20f;
        row.ExpandsWidth = false;
        var fixedChild = Box<LayoutElement>("fixed", row.Transform, 1f, 1f);
        fixedChild.PreferredWidth = 60f;
        var one = Box<LayoutElement>("one share", row.Transform, 1f, 1f);
        one.FlexibleWidth = 1f;
        var three = Box<LayoutElement>("three shares", row.Transform, 1f, 1f);
        three.FlexibleWidth = 3f;
        Box<LayoutElement>("ignored", row.Transform, 70f, 70f).IgnoresLayout = true;

        runtime.Loop.Step(0.01);
        // Of 400, the padding takes 40, two gaps 40 and the fixed child 60. The remaining 260 is
        // split 1 to 3 into 65 and 195. The ignored child gets neither width nor a gap.
        Assert.Equal([new(10, 5, 60, 80), new(90, 5, 65, 80), new(175, 5, 195, 80)], Places(fixedChild, one, three));

        row.RectTransform.SizeDelta = new Vector2(140f, 100f);
        fixedChild.MinWidth = 20f;
        three.MinWidth = 20f;
        runtime.Loop.Step(0.01);
        // Now 60 is left for the children, between their minimum sum of 40 and their preferred sum
        // of 80. Each gets its minimum plus half the way to its preferred width: 20 + 20 = 40 for
        // the fixed child, 0 and 20 for the others.
        Assert.Equal([new(10, 5, 40, 80), new(70, 5, 0, 80), new(90, 5, 20, 80)], Places(fixedChild, one, three));
    }

    [Fact]
    public void A_column_fitted_to_its_children_grows_with_them_and_moves_what_follows()
    {
        var page = Box<ColumnGroup>("page", canvas.Transform, 300f, 500f);
        // The page leaves heights alone, so the list can take its height from its own SizeFitter
        // while the page still sets its width.
        page.ControlsHeight = page.ExpandsHeight = false;
        page.Alignment = ChildAlignment.LowerRight;
        var list = Box<ColumnGroup>("list", page.Transform, 300f, 0f);
        list.ControlsHeight = false;
        list.ControlsWidth = false;
        list.ExpandsHeight = false;
        list.ExpandsWidth = false;
        list.Spacing = 4f;
        list.Alignment = ChildAlignment.UpperCenter;
        list.SceneObject.AddComponent<SizeFitter>().Vertical = FitMode.Preferred;
        var first = Box<Image>("first", list.Transform, 100f, 30f);
        var second = Box<Image>("second", list.Transform, 200f, 50f);
        var footer = Box<Image>("footer", page.Transform, 300f, 20f);

        runtime.Loop.Step(0.01);
        // The list needs 30 + 4 + 50 = 84. With the footer's 20 that makes 104, and the lower
        // alignment starts it at 500 - 104 = 396.
        Assert.Equal([new(0, 396, 300, 84), new(0, 480, 300, 20)], Places(list, footer));
        Assert.Equal([new(100, 0, 100, 30), new(50, 34, 200, 50)], Places(first, second));

        first.RectTransform.SizeDelta = new Vector2(100f, 60f);
        runtime.Loop.Step(0.01);
        Assert.Equal([new(0, 366, 300, 114), new(0, 480, 300, 20)], Places(list, footer));

        // An inactive child loses its gap as well as its height, so the list shrinks to 10.
        // RebuildNow brings the result without a step of the loop.
        first.SceneObject.SetActive(false);
        second.RectTransform.SizeDelta = new Vector2(200f, 10f);
        runtime.Layout.RebuildNow(page.RectTransform);
        Assert.Equal([new(0, 470, 300, 10), new(50, 0, 200, 10)], Places(list, second));
    }

    [Fact]
    public void A_child_that_grows_by_its_scale_pushes_its_neighbours_where_scale_counts()
    {
        var row = Box<RowGroup>("row", canvas.Transform, 300f, 100f);
        row.ControlsWidth = false;
        row.ExpandsWidth = false;
        row.ControlsHeight = false;
        row.ExpandsHeight = false;
        var cell = Box<Image>("cell", row.Transform, 100f, 100f);
        var next = Box<Image>("next", row.Transform, 100f, 100f);
        runtime.Loop.Step(0.01);

        cell.Transform.LocalScale = new Vector3(1.5f);
        runtime.Loop.Step(0.01);
        // Without ScalesWidth the neighbour stays at the unscaled width of 100. With it, the scale
        // counts: 100 * 1.5 = 150, and later 100 * 0.5 = 50.
        Assert.Equal(100f, Place(next.RectTransform).X);

        row.ScalesWidth = true;
        runtime.Loop.Step(0.01);
        Assert.Equal(150f, Place(next.RectTransform).X);

        cell.Transform.LocalScale = new Vector3(0.5f);
        runtime.Loop.Step(0.01);
        Assert.Equal(50f, Place(next.RectTransform).X);
    }

    [Fact]
    public void A_group_of_ones_own_gets_its_children_and_places_them_from_the_upper_left()
    {
        var stairs = Box<Stairs>("stairs", canvas.Transform, 200f, 200f);
        stairs.Padding = new Padding(10, 0, 20, 0);
        stairs.Alignment = ChildAlignment.MiddleLeft;
        var first = Box<Image>("first", stairs.Transform, 5f, 5f);
        var second = Box<Image>("second", stairs.Transform, 5f, 5f);
        Box<Image>("asleep", stairs.Transform, 5f, 5f).SceneObject.SetActive(false);

        runtime.Loop.Step(0.01);
        // The inactive child is left out, so the stairs measure 2 * 30 = 60 each way. Below the
        // top padding of 20, 180 is free, and centring gives 20 + (180 - 60) / 2 = 80.
        // Horizontally they start at the left padding.
        Assert.Equal([new(10, 80, 30, 30), new(40, 110, 30, 30)], Places(first, second));
        Assert.Equal(2, stairs.Passes);

        // Assigning the value it already has must not cause another layout, so Passes stays at 2,
        // one per axis.
        stairs.Step = 30f;
        runtime.Loop.Step(0.01);
        Assert.Equal(2, stairs.Passes);
        stairs.Step = 50f;
        runtime.Loop.Step(0.01);
        Assert.Equal([new(10, 60, 50, 50), new(60, 110, 50, 50)], Places(first, second));
    }

    [Theory]
    [InlineData(AspectMode.None, 80, 40)]
    [InlineData(AspectMode.WidthControlsHeight, 80, 160)]
    [InlineData(AspectMode.HeightControlsWidth, 20, 40)]
    [InlineData(AspectMode.FitInParent, 100, 200)]
    [InlineData(AspectMode.EnvelopParent, 400, 800)]
    public void Proportions_are_kept_when_the_parent_changes(AspectMode mode, float width, float height)
    {
        var parent = Box<Image>("parent", canvas.Transform, 50f, 50f);
        var fitter = Box<AspectFitter>("picture", parent.Transform, 80f, 40f);
        // The ratio is width by height. In a parent of 400 by 200, fitting inside is bound by the
        // height (100 by 200) and enveloping by the width (400 by 800).
        fitter.Ratio = 0.5f;
        fitter.Mode = mode;
        runtime.Loop.Step(0.01);

        parent.RectTransform.SizeDelta = new Vector2(400f, 200f);
        runtime.Loop.Step(0.01);
        Assert.Equal(new Vector2(width, height), fitter.RectTransform.Size);
    }

    [Fact]
    public void Layout_that_never_settles_is_reported_once_and_does_not_hang()
    {
        var log = ConsoleInMemory.Install();
        Box<Restless>("restless", canvas.Transform, 10f, 10f);

        runtime.Loop.Step(0.01);
        // The second step shows that the report is not repeated with each frame.
        runtime.Loop.Step(0.01);
        Assert.Contains("restless", Assert.Single(log.Messages));
        Assert.False(runtime.Layout.IsRebuilding);
    }

    private static Rect[] Places(params Component[] children) => [.. children.Select(child => Place(child.RectTransform))];

    /// <summary>The distance from the parent's upper-left corner, with y down, and the size.</summary>
    private static Rect Place(RectTransform rect)
    {
        // The rectangle's lower-left corner is its position plus Area.Min, in the parent's space
        // with y up. The flip measures from the parent's top: with YMax 50, a bottom at -35 and
        // height 80, y is 50 + 35 - 80 = 5. Rounding lets rectangles be compared exactly. The
        // box's own scale is not applied.
        var parent = ((RectTransform)rect.Parent!).Area;
        var at = new Vector2(rect.LocalPosition.X, rect.LocalPosition.Y) + rect.Area.Min;
        return new Rect(
            MathF.Round(at.X - parent.XMin, 2), MathF.Round(parent.YMax - at.Y - rect.Height, 2),
            MathF.Round(rect.Width, 2), MathF.Round(rect.Height, 2));
    }

    private static T Box<T>(string name, Transform parent, float width, float height)
        where T : Component, new()
    {
        var box = new SceneObject(name, parent, rect: true).AddComponent<T>();
        box.RectTransform.SizeDelta = new Vector2(width, height);
        return box;
    }

    private sealed class Stairs : LayoutGroup
    {
        private float step = 30f;

        public int Passes { get; private set; }

        public float Step
        {
            get => step;
            // Set has to see the change for the new step to reach the layout; writing the field
            // directly would leave the children where they are.
            set => Set(ref step, value);
        }

        protected override void MeasureChildren(int axis) => SetInput(axis, 0f, step * LayoutChildren.Count, -1f);

        /// <summary>
        /// Runs once per axis. Using the same offsets for both puts the children on a diagonal.
        /// </summary>
        protected override void PlaceChildren(int axis)
        {
            Passes++;
            var start = StartOffset(axis, step * LayoutChildren.Count);
            for (var i = 0; i < LayoutChildren.Count; i++)
                Place(LayoutChildren[i], axis, start + i * step, step);
        }
    }

    private sealed class Restless : Component, ILayoutGroup
    {
        public void Arrange(int axis)
        {
            Assert.True(App.Layout.IsRebuilding);
            // Asking for another rebuild from inside the current one is what keeps the layout from
            // settling.
            App.Layout.MarkForRebuild(RectTransform);
        }

        protected override void OnEnabled() => App.Layout.MarkForRebuild(RectTransform);
    }
}
