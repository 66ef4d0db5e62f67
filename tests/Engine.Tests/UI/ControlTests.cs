/*
 * Exercises buttons, toggles, a slider and the Escape key by feeding simulated input into a
 * running engine and reading back what the controls report. The tests build their controls with
 * the fixture's AddControl and Add, act through Pointer or Runtime, and let frames or seconds pass
 * where a fade, an animator or a toggle group has to settle. Listeners write to local counters and
 * lists, so the assertions can check how often and in which order events came as well as the final
 * state.
 */
using System.Numerics;
using Engine.Animation;
using Engine.Drawing;
using Engine.UI;

namespace Engine.Tests;

public sealed class ControlTests : UIFixture
{
    [Fact]
    public void A_button_is_clicked_by_the_main_pointer_and_by_submitting_while_it_is_interactable()
    {
        var button = AddControl<Button>("button", 200f, 80f);
        var clicks = 0;
        void Count() => clicks++;
        // Count is added twice, around a listener that throws. Two counts from one click therefore
        // show that the failure does not stop the listener behind it.
        button.Clicked.Add(Count);
        button.Clicked.Add(() => throw new InvalidOperationException("on purpose"));
        button.Clicked.Add(Count);
        ConsoleInMemory.Install();

        Pointer.Click(button);
        Assert.Equal(2, clicks);
        Pointer.Click(button, button: 1);
        Assert.Equal(2, clicks);
        // Delegates made from the same local function are equal, and Remove takes out one of the
        // two entries. The submit then adds one, so 2 becomes 3.
        button.Clicked.Remove(Count);
        Runtime.Events.Submit(button.SceneObject);
        Assert.Equal(3, clicks);

        button.IsInteractable = false;
        Pointer.Click(button);
        Runtime.Events.Submit(button.SceneObject);
        Assert.Equal(3, clicks);
        Assert.Null(Runtime.Events.Selected);
    }

    [Fact]
    public void Escape_presses_the_newest_way_out_that_a_click_could_reach()
    {
        var pressed = new List<string>();
        WayOut("screen", 80f);
        var shield = Add<Image>("shield", 1000f, 1000f);
        var beside = WayOut("beside", 1000f);
        var close = WayOut("close", 40f);
        var field = AddControl<InputField>("field", 10f, 10f);
        field.RectTransform.AnchoredPosition = new Vector2(200f, 0f);
        field.Display = Add<Engine.Text.TextGraphic>("text", 10f, 10f, field.Transform);
        Pointer.Click(field);
        Assert.Equal(Cursor.Text, Platform.Cursor);
        field.Text = "Hi";

        // Each round sends one Escape and then switches one object off. Round 1 finds the field
        // focused and presses nothing, round 2 presses "close" and round 3 "beside". In round 4
        // the shield still covers "screen", so again nothing is pressed, and round 5 reaches it.
        // Five rounds leave three names.
        foreach (var gone in (Component?[])[null, close, beside, shield, null])
        {
            Runtime.Input.FeedKey(Input.Key.Escape, down: true);
            Runtime.Loop.Step(0.1);
            Runtime.Input.FeedKey(Input.Key.Escape, down: false);
            gone?.SceneObject.SetActive(false);
            Runtime.Loop.Step(0.1);
        }

        Assert.Equal(["close", "beside", "screen"], pressed);

        var list = WayOut("list", 40f);
        list.RectTransform.AnchoredPosition = new Vector2(-300f, 0f);
        // Index 0 puts the list behind its siblings, yet it must win over "screen" because it is
        // newer. The "buy" button is newer still but does not answer Escape, so it is passed over.
        list.Transform.SiblingIndex = 0;
        Runtime.Loop.Step(0.1);
        AddControl<Button>("buy", 40f, 40f).RectTransform.AnchoredPosition = new Vector2(0f, 300f);
        Runtime.Loop.Step(0.1);
        Assert.Same(list, Runtime.Events.FindWayOut());

        Button WayOut(string name, float size)
        {
            var button = AddControl<Button>(name, size, size);
            button.AnswersEscape = true;
            button.Clicked.Add(() => pressed.Add(name));
            return button;
        }
    }

    [Fact]
    public void A_control_shows_its_state_beside_its_own_colour_and_sprite()
    {
        var button = AddControl<Button>("button", 200f, 80f);
        var icon = Add<Image>("icon", 20f, 20f);
        // The icon lies over the middle of the button. If it took hits, the pointer would reach
        // the icon instead of the button.
        icon.TakesHits = false;
        var image = (Image)button.Target!;
        image.Color = Color.Red;
        button.FurtherTargets.Add(icon);
        button.Colors = new StateValues<Color>(Color.White) { Highlighted = Color.Green, Pressed = Color.Blue, Disabled = Color.Grey };
        button.ColorMultiplier = 0.5f;

        Pointer.MoveTo(button);
        RunSeconds(0.05);
        // At 0.05 s the fade is still under way. By 0.11 s it has ended, and the tint is exactly
        // the state's colour times the multiplier.
        Assert.InRange(image.Tint.R, 0.1f, 0.4f);
        RunSeconds(0.06);
        Assert.Equal(Color.Green * 0.5f, image.Tint);
        var press = Pointer.PressOn(button);
        Assert.Equal(ControlState.Pressed, button.State);
        RunSeconds(0.11);
        Assert.Equal(Color.Blue * 0.5f, icon.Tint);
        // Releasing alone would leave the pointer hovering over the button, so it also has to move
        // away before the state is normal again.
        press.Release().MoveTo(Vector2.Zero);
        Assert.Equal(ControlState.Normal, button.State);
        Assert.Equal(Color.Red, image.Color);

        var picture = new RenderTexture(4, 4);
        var (own, pressed) = (new Sprite(picture), new Sprite(picture));
        image.Sprite = own;
        button.Transition = ControlTransition.SpriteSwap;
        button.Sprites = new StateValues<Sprite?> { Pressed = pressed };
        Assert.Equal(Color.White, image.Tint);
        press = Pointer.PressOn(button);
        Assert.Equal(pressed, image.StateSprite);
        Assert.Equal(own, image.Sprite);
        press.Release();
        Assert.Null(image.StateSprite);
    }

    [Fact]
    public void The_mouse_pointer_keeps_its_look_until_a_held_button_is_released()
    {
        var button = AddControl<Button>("button", 200f, 80f);
        Pointer.MoveTo(button);
        // The pointer is dragged off the button while still held. The hand has to stay until the
        // release, although nothing clickable lies under the pointer any more.
        var press = Pointer.PressOn(button).MoveTo(Vector2.Zero);
        Assert.Equal(Cursor.Hand, Platform.Cursor);
        press.Release();
        Assert.Equal(Cursor.Arrow, Platform.Cursor);
    }

    [Fact]
    public void An_animated_control_triggers_the_animator_beside_it()
    {
        var button = AddControl<Button>("button", 200f, 80f);
        var animator = button.SceneObject.AddComponent<Animator>();
        // The triggers carry the names of control states. There is none for highlighting, so the
        // hover that comes with a press must get by without one.
        animator.Controller = FieldJson.Read<AnimatorController>("""
            {
              "Triggers": ["Normal", "Pressed", "Disabled"],
              "Layers": [{
                "States": [{ "Name": "rest" }, { "Name": "down" }, { "Name": "off" }],
                "FromAnyState": [{ "To": "rest", "When": ["Normal"] }, { "To": "down", "When": ["Pressed"] }, { "To": "off", "When": ["Disabled"] }]
              }]
            }
            """);
        button.Transition = ControlTransition.Animation;

        var press = Pointer.PressOn(button);
        Assert.True(animator.GetState().IsName("down"));
        press.Release().MoveTo(Vector2.Zero);
        Assert.True(animator.GetState().IsName("rest"));
        button.IsInteractable = false;
        // Going inactive and back makes the control show its state afresh. The animator must end
        // in "off", not in the state it starts with.
        button.SceneObject.SetActive(false);
        button.SceneObject.SetActive(true);
        RunFrames();
        Assert.True(animator.GetState().IsName("off"));
    }

    [Fact]
    public void Toggles_of_a_group_switch_each_other_off_and_tell_only_of_changes()
    {
        var group = new SceneObject("group").AddComponent<ToggleGroup>();
        var told = new List<string>();
        // ToArray is needed because Select is lazy: each later walk over the query would otherwise
        // create three more toggles.
        var toggles = Enumerable.Range(0, 3).Select(i =>
        {
            var toggle = AddControl<Toggle>($"{i}", 100f, 50f);
            toggle.RectTransform.AnchoredPosition = new Vector2(0f, i * 100f);
            toggle.CheckMark = Add<Image>("mark", 20f, 20f, toggle.Transform);
            toggle.Group = group;
            toggle.Changed.Add(on => told.Add($"{i} {on}"));
            return toggle;
        }).ToArray();

        RunFrames();
        Assert.True(toggles[0].IsOn);
        // The first click switches 0 off before 2 reports itself on. The second would leave the
        // group with nothing on, so it changes nothing and tells nothing.
        Pointer.Click(toggles[2]).Click(toggles[2]);
        Assert.Equal(["0 True", "0 False", "2 True"], told);
        RunSeconds(0.2);
        Assert.Equal([0f, 0f, 1f], toggles.Select(toggle => toggle.CheckMark!.Tint.A));

        group.AllowsNone = true;
        toggles[2].SetSilently(false);
        // This toggle is off already, so the assignment is no change and the count stays at 3.
        toggles[1].IsOn = false;
        Assert.Equal(3, told.Count);
        Assert.Null(group.Active);
    }

    [Fact]
    public void A_slider_follows_the_pointer_on_its_track_and_keeps_its_grip_on_the_handle()
    {
        var slider = AddControl<Slider>("slider", 200f, 20f);
        slider.Handle = Add<Image>("handle", 40f, 40f, slider.Transform).RectTransform;
        slider.Max = 10f;
        var values = new List<float>();
        slider.Changed.Add(values.Add);

        slider.SetSilently(5f);
        Assert.Equal(new Vector2(0.5f), slider.Handle.AnchorMin);
        // The press lands 10 right of the handle's middle at 500, and that offset is kept.
        // Dragging by 40 on a track of 200 adds 0.2 of the range, so 5 becomes 7.
        Pointer.PressAt(new Vector2(510f, 500f)).DragBy(40f, 0f).Release();
        Assert.Equal(7f, slider.Value, 3);
        Assert.Equal(4, values.Count);

        // The track runs from 400 to 600, and this point is off the handle, so the value jumps
        // there: 24 / 200 * 10 = 1.2.
        Pointer.ClickAt(new Vector2(424f, 500f));
        Assert.Equal(1.2f, slider.Value, 3);
        Pointer.PressAt(new Vector2(424f, 500f)).DragBy(-200f, 0f).Release();
        Assert.Equal(0f, slider.Value);
    }
}
