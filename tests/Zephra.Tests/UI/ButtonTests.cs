/*
 * Checks what counts as a click on a button: the rest after a click, the widened hit area, the
 * Enter key and the movement under a press. Most tests call Show, which opens a screen holding one
 * button and counts its clicks in the shared field clicks; the scripted pointer and keyboard then
 * act on it. The count runs on over all buttons shown in a test, so later numbers include earlier
 * clicks. The last test builds its button from a template and wires the counter itself.
 */
using Engine.Input;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class ButtonTests : ScreenFixture
{
    private int clicks;

    public ButtonTests() => new SceneObject("behaviours").AddComponent<BehaviourManager>();

    [Fact]
    public void A_button_that_rests_after_a_click_takes_one_click_in_two_seconds()
    {
        var heard = new List<object?>();
        // Events of another kind are noted as null, so that a stray one would also spoil the check
        // for a single entry.
        EventBus.Instance!.BindToEvent<SupportEvent>(e => heard.Add(e.Type == SupportEventType.Button_Clicked ? e.EventObject : null));
        var button = Show("""{ "single-click-only": true }""");
        // Drops whatever was raised while the screen opened.
        heard.Clear();

        Script.Pointer.Click(button).Click(button);
        Assert.Equal(1, clicks);
        Assert.Same(button, Assert.Single(heard));

        // Just beyond the two seconds of rest.
        Script.RunSeconds(2.1);
        Script.Pointer.Click(button);
        Assert.Equal(2, clicks);

        // Shown anew, it need not wait.
        button.Visible = false;
        button.Visible = true;
        Script.Pointer.Click(button);
        Assert.Equal(3, clicks);
    }

    [Fact]
    public void What_a_click_does_to_the_button_outlasts_its_rest()
    {
        var button = Show("""{ "single-click-only": true }""");
        button.Clicked += () => button.IsInteractable = false;
        Script.Pointer.Click(button);
        // The handler switched the button off during the click. Neither the end of the rest nor
        // showing it anew may switch it on again, so the next click does not count.
        Script.RunSeconds(2.1);
        button.Visible = false;
        button.Visible = true;
        Script.Pointer.Click(button);
        Assert.Equal(1, clicks);

        var hiding = Show("""{ "single-click-only": true }""");
        hiding.Clicked += () => hiding.Visible = false;
        Script.Pointer.Click(hiding);
        hiding.Visible = true;
        Script.Pointer.Click(hiding);
        // One click from the first button and two from this one: hiding it within its own click
        // and showing it again ends the rest at once.
        Assert.Equal(3, clicks);
    }

    [Fact]
    public void The_hit_area_can_be_larger_than_the_button_and_is_written_back()
    {
        // A negative number moves that side of the hit area outwards, and x is the left side.
        var button = Show("""{ "width": 100, "height": 50, "hit-area": { "x": -40, "y": 0, "z": 0, "w": 0 } }""");
        var edge = ScriptedPointer.PlaceOf(button.SceneObject) - new System.Numerics.Vector2(50f * Managers.UIManager.RootCanvas!.ScaleFactor, 0f);

        // Ten pixels left of the button's edge, outside its picture but within the extra 40 units.
        Script.Pointer.ClickAt(edge - new System.Numerics.Vector2(10f, 0f));

        Assert.Equal(1, clicks);
        var written = button.ToData();
        Assert.Equal(-40.0, ((Dictionary<string, double>)written["hit-area"]!)["x"]);
        Assert.False(Show("{}").ToData().ContainsKey("hit-area"));
    }

    [Fact]
    public void Enter_clicks_every_button_that_waits_for_it_and_could_be_clicked()
    {
        Show("""{ "invoke-on-enter-key": true, "position-x": -200 }""");
        Show("""{ "invoke-on-enter-key": true, "position-x": 200 }""");
        Show("""{ "invoke-on-enter-key": true, "position-y": 200, "is-interactable": false }""");
        Show("""{ "invoke-on-enter-key": true }""");
        Show("{}");
        Script.RunFrames();

        Script.Keyboard.Press(Key.Enter);

        // The two at the sides count. The third is not interactable, the fourth lies under the
        // fifth, and the fifth does not wait for Enter.
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void A_button_of_a_template_gives_way_under_a_press_and_keeps_the_click_at_its_edge()
    {
        Managers.TweenManager.ReadTweenCollection(new TextAsset("""
            { "tweens": [{ "id": "small", "tween-type": "scale", "to-scale-x": 0.5, "to-scale-y": 0.5 }, { "id": "full", "tween-type": "scale", "to-scale-x": 1, "to-scale-y": 1 }] }
            """, "tweens"));
        // The transitions refer to the tweens above by id: "small" on a press and "full" on
        // release.
        Managers.TweenManager.ReadStateTransitionCollection(new TextAsset("""
            { "tweenTransitions": { "defaults": [{ "type": "simple-button", "transitions": { "press": "small", "release": "full" } }] } }
            """, "transitions"));
        var button = Template.Parse("""
            { "name": "Button", "layer": "UI", "rect": "center 200 100", "components": ["Button", "EmptyGraphic", "SimpleButtonMovement"],
              "children": [{ "name": "Face", "rect": "stretch", "components": ["Image"] }] }
            """, "button").Instantiate(Managers.UIManager.GetLayer("Front"));
        button.Get<Engine.UI.Button>()!.Clicked.Add(() => clicks++);
        Script.RunFrames();
        var face = button.Transform.Children[0];

        // The button is 200 units wide, so 80 from its middle is near its edge. The face at half
        // scale is 100 wide and no longer lies under the pointer, yet the release must still make
        // a click.
        Script.Pointer.PressAt(ScriptedPointer.PlaceOf(button) + new System.Numerics.Vector2(80f * Managers.UIManager.RootCanvas!.ScaleFactor, 0f));
        Script.RunFrames(2);
        Assert.Equal(0.5f, face.LocalScale.X);
        Script.Pointer.Release();
        Script.RunFrames(2);

        Assert.Equal((1, 1f), (clicks, face.LocalScale.X));
    }

    /// <summary>
    /// Sets the type and id over whatever the settings hold. The counter is attached before a test
    /// adds handlers of its own, and the frames run so that the button is laid out before it is
    /// pointed at.
    /// </summary>
    private ButtonUI Show(string settings)
    {
        var data = JsonText.ReadObject(settings)!;
        (data["type"], data["instance-id"]) = ("button", "button");
        Write("screen", JsonText.Write(new Dictionary<string, object?> { ["id"] = "screen", ["children"] = new List<object?> { data } }));
        var button = Open("screen").GetComponentById<ButtonUI>("button")!;
        button.Clicked += () => clicks++;
        Script.RunFrames();
        return button;
    }
}
