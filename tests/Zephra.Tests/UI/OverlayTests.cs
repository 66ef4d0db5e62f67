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
        Assert.Same(overlay.Transform, screen.Transform.Parent!.Children[screen.Transform.SiblingIndex - 1]);
        screen.Hide(withTransition: false);
        Assert.False(overlay.SceneObject.ActiveSelf);
        screen.Show(withTransition: false);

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
        Script.Keyboard.Type("secret");
        popup.Close();
        Script.RunFrames(3);
        Script.Keyboard.Type(" Ben");

        Assert.Equal("Hello Ben", line.GetEnteredText());
    }
}
