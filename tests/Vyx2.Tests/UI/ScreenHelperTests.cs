/*
 * Exercises four small screen helpers on a running screen: the listener for presses beside a
 * panel, the click blocker, the strike-through animation and the scale tween of a button. The
 * constructor puts a BehaviourManager into the scene before each test. Templates and settings are
 * written first, then Script moves the pointer or the time on, and the state of the scene objects
 * is checked at set moments.
 */
using System.Numerics;
using Engine.Text;
using Engine.Tweens;
using Vyx2.UI;
using Zephra.Tests.UI;
using Zephra.UI;

namespace Vyx2.Tests;

public sealed class ScreenHelperTests : ScreenFixture
{
    public ScreenHelperTests() => new SceneObject("behaviours").AddComponent<BehaviourManager>();

    [Fact]
    public void A_press_beside_a_panel_is_told_once()
    {
        App.Screen.Resize(1000, 1000);
        var panel = UIBaseElementsMap.Create("probe", new() { ["width"] = 200f }, Managers.UIManager.GetLayer("Front"))!;
        panel.RectTransform.SizeDelta = new Vector2(200f);
        var listener = panel.SceneObject.AddComponent<ClickOutsideListener>();
        listener.Initialize();
        var presses = 0;
        listener.ClickedOutside += () => presses++;
        Script.RunFrames();

        // On a screen of 1000 by 1000 this point hits the panel, which is 200 wide, while (900,
        // 500) lies beside it.
        Script.Pointer.ClickAt(new Vector2(500f, 500f));
        Assert.Equal(0, presses);
        Script.Pointer.PressAt(new Vector2(900f, 500f));
        // Three frames pass after the press, and the count still has to stay at one.
        Script.RunFrames(3);

        Assert.Equal(1, presses);
        Assert.Same(listener, ClickOutsideListener.LastClickOutsideListener);
    }

    [Fact]
    public void One_hide_ends_any_number_of_click_blocks()
    {
        WriteContent("templates/ClickBlocker.json", """{ "name": "Blocker", "rect": "stretch" }""");
        // Hiding before anything was shown has to be harmless.
        ClickBlocker.Hide();
        ClickBlocker.Show();
        ClickBlocker.Show();
        // Single proves that both calls of Show share one blocker. They are not counted either:
        // one Hide is enough to switch it off.
        var blocker = Managers.UIManager.GetLayer("Critical")!.Children.Single().SceneObject;
        Assert.True(blocker.ActiveSelf);

        ClickBlocker.Hide();
        Assert.False(blocker.ActiveSelf);
    }

    [Fact]
    public void A_text_is_struck_through_in_the_time_that_there_is()
    {
        WriteContent("config/AudioMapping/AudioMappingControllerConfig.json", """{ "type": "AudioMappingControllerConfig", "fields": { "AudioMappingConfigs": [] } }""");
        // The text has 20 letters and maxTime is 0.5 seconds, which makes 0.025 seconds a letter.
        // After 0.1 seconds four letters are struck through, "Twen".
        AddTemplate("note", """
            {
              "name": "Note", "rect": "stretch",
              "components": [{ "type": "TextGraphic", "id": "text", "fields": { "text": "Twenty letters long!" } },
                { "type": "StrikeThroughAnimation", "fields": { "text": "#text", "maxTime": 0.5, "strikeOnStart": true, "useCustomToTextColor": true, "toTextColor": "#FF0000" } }]
            }
            """);
        var text = ((SceneObject)Assets.Assets["note"]).Instantiate().Get<TextGraphic>()!;

        Script.RunSeconds(0.1);
        Assert.StartsWith("<s><color=#FF0000FF>Twen", text.Text, StringComparison.Ordinal);
        // Makes 0.55 seconds in all, just past maxTime, so the whole text is struck through.
        Script.RunSeconds(0.45);
        Assert.Equal("<s><color=#FF0000FF>Twenty letters long!</color></s>", text.Text);
        // The animation removes its own component once it is done.
        Assert.Null(text.SceneObject.Get<StrikeThroughAnimation>());
    }

    [Fact]
    public void A_button_pops_up_and_shrinks_away_again()
    {
        var button = new SceneObject("button");
        // A linear ease makes the scale grow evenly, so a value near the middle can be expected
        // halfway through.
        var tween = ButtonScaleTween.Create(button, new ButtonScaleTweenConfig { ShowEase = Ease.Linear });
        tween.Hide(immediately: true);
        // No frame has run yet: an immediate hide sets the scale within the call.
        Assert.Equal(Vector3.Zero, button.Transform.LocalScale);

        tween.Show(immediately: false);
        Script.RunSeconds(0.15);
        Assert.InRange(button.Transform.LocalScale.X, 0.3f, 0.7f);
        Script.RunSeconds(0.3);
        Assert.Equal(Vector3.One, button.Transform.LocalScale);
    }
}
