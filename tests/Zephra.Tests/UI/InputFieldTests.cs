/*
 * Checks how typing, Tab, Enter and clicks move between the input fields of one open screen. The
 * constructor writes a layout of three fields chained by next and previous ids, opens it and runs
 * frames, so a test begins with "name" in focus. Tests then use the scripted keyboard and pointer,
 * or feed raw events to App.Input and run the frames themselves, and read the outcome through Find
 * and Focused.
 */
using Engine.Input;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class InputFieldTests : ScreenFixture
{
    private readonly UILoadable screen;

    public InputFieldTests()
    {
        Write("screen", """
            { "id": "screen", "children": [
              { "type": "input-field", "instance-id": "name", "position-y": 100, "next-input-field": "word", "default-focused": true, "input-character-limit": 4 },
              { "type": "input-field", "instance-id": "word", "next-input-field": "last", "previous-input-field": "name", "input-content-type": 7 },
              { "type": "input-field", "instance-id": "last", "position-y": -100, "input-content-type": "7", "previous-input-field": "nobody" }] }
            """);
        screen = Open("screen");
        Script.RunFrames();
    }

    [Fact]
    public void One_press_of_tab_leads_one_field_further()
    {
        Find("word").SetText("abc");
        // The limit of 4 characters cuts the five typed letters to "Miao", and Tab then moves on
        // by the next id.
        Script.Keyboard.Type("Miaow").Press(Key.Tab);
        Assert.Equal("Miao", Find("name").GetEnteredText());
        Assert.Equal("word", Focused());

        // The caret stands behind what is there.
        Script.Keyboard.Type("d");
        Assert.Equal("abcd", Find("word").GetEnteredText());
        Assert.Equal("••••", Find("word").InputText.Text.Text);

        // "word" leads back to "name" by its previous id. "name" has no previous id, and the
        // second press must still move the focus, to "word".
        Script.Keyboard.Press(Key.Tab, KeyModifiers.Shift);
        Assert.Equal("name", Focused());
        Script.Keyboard.Press(Key.Tab, KeyModifiers.Shift);
        Assert.Equal("word", Focused());
    }

    [Fact]
    public void What_follows_a_tab_in_the_same_frame_belongs_to_the_next_field()
    {
        // All three inputs wait in the queue before a frame runs. Were text and keys handled in
        // separate passes, both words would end up in one field.
        App.Input.FeedText("ann");
        App.Input.FeedKey(Key.Tab, down: true);
        App.Input.FeedText("otter");
        Script.RunFrames();

        Assert.Equal(("ann", "otter"), (Find("name").GetEnteredText(), Find("word").GetEnteredText()));
    }

    [Fact]
    public void A_click_in_the_same_frame_parts_what_is_typed_before_it_from_what_follows()
    {
        App.Input.FeedText("ann");
        App.Input.FeedMouse(ScriptedPointer.PlaceOf(Find("word").SceneObject));
        App.Input.FeedButton(0, down: true);
        App.Input.FeedButton(0, down: false);
        App.Input.FeedText("otter");
        Script.RunFrames(3);

        Assert.Equal(("ann", "otter"), (Find("name").GetEnteredText(), Find("word").GetEnteredText()));
    }

    [Fact]
    public void Enter_submits_and_a_closed_screen_leaves_no_field_in_use()
    {
        var submitted = 0;
        Script.Pointer.Click(Find("last"));
        Find("last").OnSubmit += () => submitted++;
        Script.Keyboard.Type("hi").Press(Key.Enter);
        Assert.Equal((1, "hi"), (submitted, Find("last").GetEnteredText()));
        Assert.Same(Find("last").InputField.RectTransform, RootUIContainer.ActiveInputField);

        // The field is still active after the submit above, so it is the closing that has to clear
        // both the active field and the manager's flag.
        screen.Close();
        Script.RunFrames();

        Assert.Null(RootUIContainer.ActiveInputField);
        Assert.False(Managers.UIManager.IsInputFieldSelected);
    }

    private InputFieldUI Find(string id) => screen.GetComponentById<InputFieldUI>(id)!;

    private string? Focused() => App.Events.Selected?.Get<InputFieldUI>()?.InstanceId;
}
