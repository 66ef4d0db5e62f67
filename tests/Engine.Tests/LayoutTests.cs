/*
 * Checks how a RowGroup divides its width among its children. The boxes hang under a disabled
 * canvas, a loop step does the layout all the same, and Places reads the result as whole
 * rectangles.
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
        // Of 400, padding takes 40 and two gaps 40. The fixed child takes 60, and the remaining
        // 260 are split one to three into 65 and 195. The ignored child costs neither width nor a
        // gap.
        Assert.Equal([new(10, 5, 60, 80), new(90, 5, 65, 80), new(175, 5, 195, 80)], Places(fixedChild, one, three));

        row.RectTransform.SizeDelta = new Vector2(140f, 100f);
        fixedChild.MinWidth = 20f;
        three.MinWidth = 20f;
        runtime.Loop.Step(0.01);
        // Now 60 are left for the children. The minimum widths take 20, 0 and 20; the other 20 go
        // to the fixed child, which prefers 60. Flexible shares get nothing until preferred widths
        // are met.
        Assert.Equal([new(10, 5, 40, 80), new(70, 5, 0, 80), new(90, 5, 20, 80)], Places(fixedChild, one, three));
    }

    private static Rect[] Places(params Component[] children) => [.. children.Select(child => Place(child.RectTransform))];

    /// <summary>The distance from the parent's upper-left corner, with y down, and the size.</summary>
    private static Rect Place(RectTransform rect)
    {
        var parent = ((RectTransform)rect.Parent!).Area;
        // The child's lower-left corner in the parent's coordinates, where y points up. With the
        // parent's top at 50, a corner at -35 and a height of 80 give 50 + 35 - 80 = 5 from the
        // top. This holds for boxes neither turned nor scaled.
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
}
