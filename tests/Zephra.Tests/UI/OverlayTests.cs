/*
 * Covers the overlay that lies behind a screen: its place and lifetime, the click on it that
 * closes the screen, and its hold on the keyboard. Each test writes the DARK style and its layouts
 * first, because opening a screen reads them. After that, a scripted pointer and keyboard act as
 * the player, with a few frames in between so that focus and closing can take effect.
 */
using System.Numerics;
using Engine.Testing;
using Engine.UI;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class OverlayTests : ScreenFixture
{
    [Fact]
    public void A_click_beside_a_screen_closes_it_and_takes_the_overlay_along()
    {
        WriteContent("styles/ZephraCoreStyles/DARK.json", """{ "type": "ImageStyle", "fields": { "Id": "1", "data": { "color": "#00000080" } } }""");
        Write("shop", """{ "name": "Shop", "overlay": { "style-label": "DARK", "close-on-click": true } }""");
        var announced = new List<(OverlayEventType, bool)>();
        EventBus.Instance.BindToEvent<OverlayEvent>(happened => announced.Add((happened.Type, happened.IsVisible)));
        var screen = Open("shop", "shop-id");
        Script.RunFrames(2);

        var overlay = screen.OverlaySettings!.Overlay!;
        // The overlay is the sibling just before the screen, so it is drawn beneath it and above
        // what came earlier.
        Assert.Same(overlay.Transform, screen.Transform.Parent!.Children[screen.Transform.SiblingIndex - 1]);
        screen.Hide(withTransition: false);
        Assert.False(overlay.SceneObject.ActiveSelf);
        // Hiding and showing only switch the overlay off and on. The list of announced events at
        // the end has one for adding and one for removing, and none for this.
        screen.Show(withTransition: false);

        // Invokes the button directly, without a pointer, so this tests what the click does and
        // not whether it hits.
        overlay.SceneObject.Get<Button>()!.Clicked.Invoke();
        Script.RunFrames(2);

        Assert.Equal(LoadableState.Destroyed, screen.AssetState);
        Assert.False(overlay.IsAlive());
        Assert.Equal([(OverlayEventType.OVERLAY_ADDED, true), (OverlayEventType.OVERLAY_REMOVED, true)], announced);
        Assert.Empty(Reported.Errors);
    }

    [Fact]
    public void What_is_typed_over_a_popup_does_not_end_up_in_the_field_beneath_which_takes_the_rest_afterwards()
    {
        WriteContent("styles/ZephraCoreStyles/DARK.json", """{ "type": "ImageStyle", "fields": { "Id": "1", "data": { "color": "#00000080" } } }""");
        Write("chat", """{ "id": "chat", "children": [{ "type": "input-field", "instance-id": "line" }] }""");
        Write("popup", """{ "id": "popup", "overlay": { "style-label": "DARK" }, "children": [{ "type": "input-field", "instance-id": "name", "position-y": 200 }] }""");
        var line = Open("chat").GetComponentById<InputFieldUI>("line")!;
        Script.RunFrames(2);
        Script.Pointer.Click(line);
        Script.Keyboard.Type("Hello");

        var popup = Open("popup");
        Script.RunFrames(2);
        // No field of the popup has been clicked. What matters is that the text does not reach the
        // line beneath, which had the focus until the popup opened.
        Script.Keyboard.Type("secret");
        popup.Close();
        Script.RunFrames(3);
        // There is no new click on the line, so it must have got the focus back by itself, with
        // "Hello" still in it.
        Script.Keyboard.Type(" Ben");

        Assert.Equal("Hello Ben", line.GetEnteredText());
    }

    /// <summary>
    /// With 2 frames, the login screen has settled beneath the popup and "unseen" is typed, which
    /// must be lost. With 0, the popup is answered before the login screen has had a single frame.
    /// In both cases the field must take what is typed afterwards.
    /// </summary>
    [Theory]
    [InlineData(2)]
    [InlineData(0)]
    public void A_screen_that_opens_late_beneath_a_popup_gets_the_keyboard_when_that_has_been_answered(int framesBefore)
    {
        WriteContent("styles/ZephraCoreStyles/DARK.json", """{ "type": "ImageStyle", "fields": { "Id": "1", "data": { "color": "#00000080" } } }""");
        Write("refusal", """{ "id": "refusal", "overlay": { "style-label": "DARK" }, "children": [{ "type": "button", "instance-id": "ok", "width": 100, "height": 50 }] }""");
        Write("login", """{ "id": "login", "overlay": { "style-label": "DARK" }, "children": [{ "type": "input-field", "instance-id": "password", "position-y": 200, "default-focused": true }] }""");
        // Opened in the layer "Critical", so the login screen that comes later still ends up
        // beneath it.
        var refusal = Managers.UIManager.OpenByResourceId<UILoadable>("", "refusal", "Critical");
        var ok = refusal.GetComponentById<ButtonUI>("ok")!;
        ok.Button.Clicked.Add(refusal.Close);
        Script.RunFrames(2);

        var password = Open("login").GetComponentById<InputFieldUI>("password")!;
        if (framesBefore > 0)
        {
            Script.RunFrames(framesBefore);
            Script.Keyboard.Type("unseen");
        }

        // Uses a pointer with a finger of its own, apart from Script.Pointer. The click closes the
        // popup through the handler added above.
        new ScriptedPointer(finger: 1).Click(ok);
        Script.RunFrames(3);
        Script.Keyboard.Type("badger7");

        Assert.Equal("badger7", password.GetEnteredText());
    }

    /// <summary>
    /// The second click counts as part of a double click only if it is both soon and near. Half a
    /// second at the same place leaves the popup open, while a full second, or 100 to the side,
    /// closes it. The limits lie somewhere between these values.
    /// </summary>
    [Theory]
    [InlineData(0.5, 0f, true)]
    [InlineData(1, 0f, false)]
    [InlineData(0.5, 100f, false)]
    public void A_slow_double_click_does_not_close_what_its_first_half_has_opened(double pause, float way, bool staysOpen)
    {
        WriteContent("styles/ZephraCoreStyles/DARK.json", """{ "type": "ImageStyle", "fields": { "Id": "1", "data": { "color": "#00000080" } } }""");
        Write("gifts", """{ "id": "gifts", "children": [{ "type": "button", "instance-id": "claim", "width": 100, "height": 50 }] }""");
        // The popup stands at y 300, away from the button, so the second click meets its overlay
        // and not the popup itself.
        Write("popup", """{ "id": "popup", "overlay": { "style-label": "DARK", "close-on-click": true }, "position-y": 300, "width": 100, "height": 50 }""");
        var claim = Open("gifts").GetComponentById<ButtonUI>("claim")!;
        UILoadable? popup = null;
        claim.Button.Clicked.Add(() => popup = Open("popup"));
        Script.RunFrames(2);
        // The place is taken before the first click, so both clicks go by the same point whatever
        // opens on top.
        var place = ScriptedPointer.PlaceOf(claim.SceneObject);

        Script.Pointer.ClickAt(place);
        Script.RunSeconds(pause);
        Script.Pointer.ClickAt(place + new Vector2(way, 0f));
        Script.RunFrames(2);

        Assert.Equal(staysOpen, popup!.AssetState != LoadableState.Destroyed);
    }
}
