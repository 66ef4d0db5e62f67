/*
 * Feeds mouse, key, wheel and finger events into the runtime and checks what each frame sees and
 * what the gestures make of it. Fed events wait in order, and a frame takes no more of them than
 * it can show without losing a press or a phase, so RunFrames decides when the next ones become
 * visible. The gesture tests use the fixture's Pointer and fingers or feed touches directly, and
 * collect what Changed reports.
 */
using System.Numerics;
using Engine.Input;
using Engine.UI;

namespace Engine.Tests;

public sealed class InputTests : UIFixture
{
    private static readonly Vector2 Here = new(100f, 100f);
    private static readonly Vector2 There = new(900f, 100f);

    private InputState Input => Runtime.Input;

    [Fact]
    public void A_click_inside_one_frame_is_seen_going_down_and_up_where_it_was_made()
    {
        Input.FeedMouse(Here);
        Input.FeedButton(0, true);
        Input.FeedButton(0, false);
        // This move must wait until the release has been seen. Applied at once, it would make the
        // click appear at There.
        Input.FeedMouse(There);
        Input.FeedKey(Key.A, true);
        Input.FeedKey(Key.A, false);

        RunFrames();
        Assert.Equal((true, true, false, Here), (Input.IsButtonDown(0), Input.WasButtonPressed(0), Input.WasButtonReleased(0), Input.MousePosition));
        Assert.True(Input.WasKeyPressed(Key.A));
        RunFrames();
        Assert.Equal((false, false, true, Here), (Input.IsButtonDown(0), Input.WasButtonPressed(0), Input.WasButtonReleased(0), Input.MousePosition));
        Assert.True(Input.WasKeyReleased(Key.A));
        RunFrames();
        Assert.Equal(There, Input.MousePosition);
        Assert.False(Input.WasButtonReleased(0));
    }

    [Fact]
    public void Fingers_pass_through_their_phases_and_lead_the_mouse()
    {
        // Moved and Ended fall into one frame, which shows the end at the new place. The second
        // Began has the same finger number and must wait for a frame of its own, or the first
        // touch would never be seen ending.
        Input.FeedTouch(7, TouchPhase.Began, Here);
        Input.FeedTouch(7, TouchPhase.Moved, There);
        Input.FeedTouch(7, TouchPhase.Ended, There);
        Input.FeedTouch(7, TouchPhase.Began, Here);
        var seen = new List<(TouchPhase, Vector2)>();
        for (var i = 0; i < 4; i++)
        {
            RunFrames();
            seen.AddRange(Input.Touches.Select(touch => (touch.Phase, Input.MousePosition)));
        }

        Assert.Equal(
            [(TouchPhase.Began, Here), (TouchPhase.Ended, There), (TouchPhase.Began, Here), (TouchPhase.Stationary, Here)],
            seen);
        // A finger let go this way is cancelled, not ended, and stays visible for one frame before
        // it disappears.
        Input.ReleaseAll();
        RunFrames();
        Assert.Equal(TouchPhase.Cancelled, Assert.Single(Input.Touches).Phase);
        RunFrames();
        Assert.Empty(Input.Touches);
    }

    [Fact]
    public void The_wheel_counts_notches_for_one_frame()
    {
        Input.FeedWheel(new Vector2(0f, 1f));
        Input.FeedWheel(new Vector2(0f, 1f));
        RunFrames();
        // Notches within one frame add up, and the axis gives a tenth of them.
        Assert.Equal((2f, 0.2f), (Input.Wheel.Y, Input.WheelAxis));
        RunFrames();
        Assert.Equal(0f, Input.WheelAxis);
    }

    [Fact]
    public void A_mouse_pans_and_taps_the_world_but_not_through_the_user_interface()
    {
        var told = new List<string>();
        var travelled = Vector2.Zero;
        var pan = new PanGesture();
        pan.Changed += gesture =>
        {
            told.Add($"pan {gesture.State}");
            travelled += gesture.Delta;
        };
        var tap = new TapGesture();
        tap.Changed += _ => told.Add("tap");
        Runtime.Gestures.Add(pan);
        Runtime.Gestures.Add(tap);

        Pointer.ClickAt(Here);
        Assert.Equal(["tap"], told);
        told.Clear();
        // The steps must add up to the full 100, so the way travelled before the pan was
        // recognised is not lost.
        Pointer.PressAt(Here).DragBy(100f, 0f).Release();
        Assert.Equal(["pan Began", "pan Executing", "pan Executing", "pan Executing", "pan Ended"], told);
        Assert.Equal(new Vector2(100f, 0f), travelled);

        told.Clear();
        var panel = Add<Image>("panel", 200f, 200f);
        // A press belongs to where it began: dragged 300 from a panel 200 wide, it ends outside
        // and still must not pan the world.
        Pointer.Click(panel).PressOn(panel).DragBy(300f, 0f).Release();
        // With the tap gesture removed, even a click beside the panel reports nothing.
        Runtime.Gestures.Remove(tap);
        Pointer.ClickAt(Here);
        Assert.Empty(told);
    }

    [Theory]
    [InlineData(1, 3.0, true)]
    [InlineData(40, 0.05, false)]
    public void Only_who_holds_on_does_not_tap_and_a_stall_is_no_holding(int frames, double seconds, bool isTap)
    {
        var taps = 0;
        var tap = new TapGesture();
        tap.Changed += _ => taps++;
        Runtime.Gestures.Add(tap);

        Pointer.PressAt(Here);
        for (var frame = 0; frame < frames; frame++)
            Runtime.Loop.Step(seconds);
        Pointer.Release();

        Assert.Equal(isTap ? 1 : 0, taps);
    }

    [Fact]
    public void Two_fingers_pinch_around_their_middle()
    {
        var pinch = new PinchGesture();
        var scale = 1f;
        // Scale is the change since the last report, so the product gives the total.
        pinch.Changed += _ => scale *= pinch.Scale;
        Runtime.Gestures.Add(pinch);
        Input.FeedTouch(0, TouchPhase.Began, new Vector2(400f, 500f));
        Input.FeedTouch(1, TouchPhase.Began, new Vector2(600f, 500f));
        // This frame fixes the starting distance of 200; the next finds 400, which makes a scale
        // of 2.
        RunFrames();
        Input.FeedTouch(0, TouchPhase.Moved, new Vector2(300f, 500f));
        Input.FeedTouch(1, TouchPhase.Moved, new Vector2(700f, 500f));
        RunFrames();

        Assert.Equal((GestureState.Began, new Vector2(500f), 2f), (pinch.State, pinch.Focus, scale));
        // One lifted finger ends the pinch, though the other is still down.
        Finger(1).Release();
        Assert.Equal(GestureState.Ended, pinch.State);
    }
}
