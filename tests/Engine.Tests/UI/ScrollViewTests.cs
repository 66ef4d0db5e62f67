/*
 * Drives a vertical ScrollView with a simulated pointer, its wheel and its properties, and checks
 * where the content ends up. The constructor builds the same scene for each test: a view 400 high
 * over content 1000 high, which leaves 600 units to scroll. VerticalPosition is 1 at the top and 0
 * at the bottom, while the content's AnchoredPosition.Y runs from 0 to 600.
 */
using System.Numerics;
using Engine.UI;

namespace Engine.Tests;

public sealed class ScrollViewTests : UIFixture
{
    private readonly ScrollView view;
    private readonly List<Vector2> moves = [];

    public ScrollViewTests()
    {
        view = AddControl<ScrollView>("view", 300f, 400f);
        view.SceneObject.AddComponent<RectMask>();
        view.Horizontal = false;
        view.Content = new SceneObject("content", view.Transform, rect: true).Transform as RectTransform;
        view.Content!.AnchorMin = new Vector2(0f, 1f);
        view.Content.AnchorMax = view.Content.Pivot = Vector2.One;
        view.Content.SizeDelta = new Vector2(0f, 1000f);
        // Subscribed before the first frames run, so the report of the starting position, (0, 1),
        // is the first entry.
        view.Moved.Add(moves.Add);
        RunFrames();
    }

    [Fact]
    public void A_press_that_turns_into_a_scroll_does_not_click_the_row()
    {
        var row = AddControl<Button>("row", 300f, 100f, view.Content);
        row.RectTransform.AnchoredPosition = new Vector2(0f, 200f);
        var clicks = 0;
        row.Clicked.Add(() => clicks++);

        Pointer.PressOn(row).DragBy(0f, 40f).Release();
        Assert.Equal(0, clicks);
        // Dragging by 40 of the 600 units gives about 1 - 40 / 600 = 0.933.
        Assert.InRange(view.VerticalPosition, 0.9f, 0.95f);

        var before = view.VerticalPosition;
        RunSeconds(0.3);
        Assert.True(view.VerticalPosition < before);
        // The press halts the glide left over from the drag and still counts as a click.
        Pointer.Click(row);
        Assert.Equal(Vector2.Zero, view.Velocity);
        Assert.Equal(1, clicks);

        // The row's middle is now 500 + 400 = 900 below the content's top, outside the 400 units
        // in view.
        row.RectTransform.AnchoredPosition = new Vector2(0f, -400f);
        Pointer.Click(row);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void It_tells_of_every_movement_of_its_content_and_of_nothing_else()
    {
        Assert.Equal([new Vector2(0f, 1f)], moves);
        RunFrames(3);
        view.VerticalPosition = 0.5f;
        RunFrames(3);
        Assert.Equal(300f, view.Content!.AnchoredPosition.Y, 2);
        // Only 700 - 400 = 300 units are left to scroll, so content standing at 300 is now at its
        // end: the third report.
        view.Content.SizeDelta = new Vector2(0f, 700f);
        RunFrames(3);
        Canvas.Transform.LocalPosition += new Vector3(0.3f, 0.1f, 0f);
        RunFrames(3);
        Assert.Equal(3, moves.Count);
        Assert.Equal(0f, moves[2].Y, 2);
    }

    [Theory]
    [InlineData(ScrollMovement.Clamped, 0f, 0f)]
    [InlineData(ScrollMovement.Elastic, -90f, -20f)]
    [InlineData(ScrollMovement.Unrestricted, -200f, -200f)]
    public void Pulled_beyond_its_end_it_stops_gives_way_or_goes(ScrollMovement movement, float least, float most)
    {
        view.Movement = movement;
        // With inertia the unrestricted content could glide on past -200 after the release.
        view.HasInertia = false;
        var press = Pointer.PressOn(view).DragBy(0f, -200f);
        Assert.InRange(view.Content!.AnchoredPosition.Y, least - 0.01f, most + 0.01f);
        press.Release();
        RunSeconds(1);
        Assert.Equal(movement == ScrollMovement.Unrestricted ? -200f : 0f, view.Content.AnchoredPosition.Y, 2);
    }

    [Fact]
    public void A_drag_that_is_taken_back_leaves_it_where_it_was_and_moves_it_no_more()
    {
        view.VerticalPosition = 0.5f;
        var press = Pointer.PressOn(view).DragBy(0f, 90f);
        Assert.NotEqual(0.5f, view.VerticalPosition, 2);
        view.TakeBackDrag();
        // The same press goes on, but its drag no longer counts.
        press.DragBy(0f, 90f).Release();
        RunSeconds(1);
        Assert.Equal(0.5f, view.VerticalPosition, 3);
    }

    [Fact]
    public void The_wheel_moves_it_up_and_down_between_its_ends()
    {
        Pointer.Wheel(view, 1f);
        Assert.Equal(1f, view.VerticalPosition);
        Pointer.Wheel(view, -2f);
        Assert.Equal(1f - 2f * view.WheelStep / 600f, view.VerticalPosition, 3);
        Pointer.Wheel(view, -100f);
        Assert.Equal(0f, view.VerticalPosition, 3);
    }
}
