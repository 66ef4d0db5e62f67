/*
 * Drives a text field with simulated keys, pointer and clipboard, and checks its text, caret,
 * selection, display and events. AddField builds a field with a clipped viewport, a hint and a
 * display text, and hooks its four events to the shared list told. Take hands that list over and
 * empties it, so each call yields what happened since the one before; tests call it once more to
 * drop events they do not care about. PlaceIn and CaretInView turn caret positions into screen or
 * viewport coordinates for the pointer and the scrolling checks.
 */
using System.Numerics;
using Engine.Input;
using Engine.Text;
using Engine.UI;

namespace Engine.Tests;

public sealed class InputFieldTests : UIFixture
{
    private readonly List<string> told = [];

    [Fact]
    public void A_field_is_filled_by_typing_and_submitted_by_enter()
    {
        var field = AddField("field");
        Assert.True(field.Placeholder!.Enabled);
        // Nothing is focused yet, so these letters must not turn up in the text or the events
        // below.
        Keyboard.Type("lost");
        Pointer.Click(field);
        Assert.True(field.IsFocused);
        Assert.NotNull(Platform.TextInputArea);

        // The emoji is two UTF-16 units, but a single Backspace removes both. Each Type call makes
        // one "changed" event, however many characters it brings.
        Keyboard.Type("Ol\u00E1 <b>").Type("\U0001F600").Press(Key.Backspace).Press(Key.Enter);
        Assert.Equal(["selected ", "changed Ol\u00E1 <b>", "changed Ol\u00E1 <b>\U0001F600", "changed Ol\u00E1 <b>", "submitted Ol\u00E1 <b>"], Take());
        Assert.False(field.Placeholder.Enabled);
        Assert.Equal(field.Text, field.Display!.Text);
        // The typed "<b>" has to show as plain characters instead of being read as markup.
        Assert.False(field.Display.IsRich);

        // Setting the text silently still updates the hint but raises no "changed", which is why
        // the next Take holds nothing but the deselection.
        field.SetSilently("");
        Assert.True(field.Placeholder.Enabled);
        Pointer.ClickAt(Vector2.Zero);
        Assert.Equal(["deselected "], Take());
        Assert.Null(Platform.TextInputArea);
        Keyboard.Type("lost").Press(Key.Enter);
        Assert.Equal("", field.Text);
    }

    [Fact]
    public void The_mouse_selects_characters_words_and_all()
    {
        var field = AddField("field");
        // With selection on focus switched off, the first press sets the caret instead of marking
        // the whole text.
        field.SelectsAllOnFocus = false;
        field.Text = "one two three";
        var press = Pointer.PressAt(PlaceIn(field, 5));
        Assert.Equal(5, field.Caret);
        // Index 5 lies between "t" and "w" of "two", and 13 is the end of the text, so the drag
        // marks "wo three".
        press.MoveTo(PlaceIn(field, 9)).MoveTo(PlaceIn(field, 13)).Release();
        Assert.Equal("wo three", field.SelectedText);

        // The pause keeps the next click from counting as a continuation of the press before.
        // After it, two clicks mark the word and a third marks everything.
        RunSeconds(1);
        Pointer.ClickAt(PlaceIn(field, 5)).ClickAt(PlaceIn(field, 5));
        Assert.Equal("two", field.SelectedText);
        Pointer.ClickAt(PlaceIn(field, 5));
        Assert.Equal(field.Text, field.SelectedText);
    }

    /// <summary>
    /// Fields with a high limit, with none (0) or with several lines keep the caret where the click
    /// puts it: " you" goes in at index 5. A short single-line field selects all on focus instead,
    /// as the second half shows.
    /// </summary>
    [Theory]
    [InlineData(300, InputLineType.Single)]
    [InlineData(0, InputLineType.Single)]
    [InlineData(20, InputLineType.MultiSubmit)]
    public void Who_goes_back_to_a_sentence_writes_on_where_he_clicks(int limit, InputLineType lines)
    {
        var field = AddField("field");
        (field.Limit, field.LineType, field.Text) = (limit, lines, "Hello, Benny");
        Pointer.ClickAt(PlaceIn(field, 5));
        Keyboard.Type(" you");
        Assert.Equal("Hello you, Benny", field.Text);

        Pointer.ClickAt(Vector2.Zero);
        (field.Limit, field.LineType) = (20, InputLineType.Single);
        // The text now has 16 characters, so "Anna" would just fit the limit of 20 if it were
        // inserted. That the old text is gone comes from the selection, not from the limit.
        Pointer.ClickAt(PlaceIn(field, 5));
        Keyboard.Type("Anna");
        Assert.Equal("Anna", field.Text);
    }

    [Fact]
    public void Texts_go_through_the_clipboard_but_hidden_ones_never_reach_it()
    {
        var field = AddField("field");
        (field.Limit, field.Text) = (20, "copy me");
        field.Activate();
        // Activate has selected the whole text, so the cut empties the field.
        Keyboard.Press(Key.X, KeyModifiers.Control);
        Assert.Equal(("", "copy me"), (field.Text, Platform.ClipboardText));
        Keyboard.Press(Key.V, KeyModifiers.Control).Press(Key.V, KeyModifiers.Control);
        Assert.Equal("copy mecopy me", field.Text);
        // Undo takes back one of the two pastes. Ctrl+Shift+Left then marks from the end back to
        // the start of the last word.
        Keyboard.Press(Key.Z, KeyModifiers.Control).Press(Key.Left, KeyModifiers.Control | KeyModifiers.Shift);
        Assert.Equal("me", field.SelectedText);

        field.ContentType = InputContentType.Password;
        Assert.Equal("\u2022\u2022\u2022\u2022\u2022\u2022\u2022", field.Display!.Text);
        // Cutting from a hidden text is refused as a whole: the characters stay in the field too.
        Keyboard.Press(Key.A, KeyModifiers.Control).Press(Key.C, KeyModifiers.Control).Press(Key.X, KeyModifiers.Control);
        Assert.Equal(("copy me", "copy me"), (field.Text, Platform.ClipboardText));
        field.HidesText = false;
        Assert.Equal("copy me", field.Display.Text);

        // The clipboard gets a different text first, so that a paste into the read-only field
        // would show.
        Platform.ClipboardText = "new";
        field.IsReadOnly = true;
        Keyboard.Press(Key.V, KeyModifiers.Control).Type("x").Press(Key.Delete);
        Assert.Equal("copy me", field.Text);
    }

    [Fact]
    public void Unfinished_characters_show_at_the_caret_and_keep_the_keys_to_themselves()
    {
        var field = AddField("field");
        field.Text = "ab";
        field.Activate();
        field.Caret = 1;
        Take();
        // While characters are being composed they appear in the display alone. Text stays "ab",
        // no event is raised, and Enter and Left neither submit nor move the caret.
        Keyboard.Compose("\u306B\u307B").Press(Key.Enter).Press(Key.Left);
        Assert.Equal(("ab", "a\u306B\u307Bb"), (field.Text, field.Display!.Text));
        Assert.Empty(Take());

        Keyboard.Type("\u65E5\u672C");
        Assert.Equal("a\u65E5\u672Cb", field.Text);
        Assert.Equal(field.Text, field.Display.Text);
        Assert.Equal(3, field.Caret);
        // An empty composition drops the unfinished characters, and the display falls back to the
        // text.
        Keyboard.Compose("x").Compose("");
        Assert.Equal(field.Text, field.Display.Text);

        Keyboard.Compose("\u8A9E");
        Take();
        // Losing the selection commits what is still being composed. "changed" comes before
        // "deselected", so the latter already carries the full text.
        App.Events.Select(null);
        Assert.Equal("a\u65E5\u672C\u8A9Eb", field.Text);
        Assert.Equal(["changed a\u65E5\u672C\u8A9Eb", "deselected a\u65E5\u672C\u8A9Eb"], Take());
    }

    [Fact]
    public void A_long_text_moves_behind_its_window_with_the_caret()
    {
        var field = AddField("field");
        field.Activate();
        // Sixty wide letters do not fit the window of 380 (400 less 10 at either side), so the
        // text has to shift left to keep the caret visible.
        Keyboard.Type(new string('m', 60));
        Assert.InRange(CaretInView(field), field.Viewport.Area.XMax - 10f, field.Viewport.Area.XMax + 1f);
        var inputArea = Platform.TextInputArea;
        Keyboard.Press(Key.Home);
        Assert.InRange(CaretInView(field), field.Viewport.Area.XMin - 1f, field.Viewport.Area.XMin + 10f);
        Assert.NotEqual(inputArea, Platform.TextInputArea);
        // The letters form one word, so Ctrl+Backspace clears them all and the shift must return
        // to 0.
        Keyboard.Press(Key.End).Press(Key.Backspace, KeyModifiers.Control);
        Assert.Equal(0f, field.Display!.RectTransform.AnchoredPosition.X, 2);
        Assert.Equal("Caret", field.CaretTransform!.Name);
        // Earlier siblings are drawn first, which puts the caret behind the letters.
        Assert.True(field.CaretTransform.SiblingIndex < field.Display.Transform.SiblingIndex);
    }

    [Fact]
    public void Several_lines_grow_the_field_and_are_walked_up_and_down()
    {
        var field = AddField("field");
        field.LineType = InputLineType.MultiNewLine;
        field.Activate();
        var oneLine = field.PreferredHeight;
        Keyboard.Type("first line").Press(Key.Enter).Type("2").Press(Key.Enter).Type("third line");
        Assert.Equal("first line\n2\nthird line", field.Text);
        Assert.InRange(field.PreferredHeight, oneLine * 1.8f, oneLine * 3.1f);

        // Left moves from 23 to 22, column 9 of the third line. The middle line has one character,
        // so Up stops at its end, index 12. The next Up returns to about column 9, because the
        // field remembers the place it came from and not the shorter line's.
        Keyboard.Press(Key.Left).Press(Key.Up);
        Assert.Equal(12, field.Caret);
        Keyboard.Press(Key.Up);
        Assert.InRange(field.Caret, 8, 10);
        Keyboard.Press(Key.Home);
        Assert.Equal(0, field.Caret);
        // Down and End put the caret at 12, behind the "2". The first Shift+Down reaches the third
        // line; the second has no line below and extends to the end of the text.
        Keyboard.Press(Key.Down).Press(Key.End).Press(Key.Down, KeyModifiers.Shift).Press(Key.Down, KeyModifiers.Shift);
        Assert.Equal("\nthird line", field.SelectedText);
    }

    [Fact]
    public void Feature_code_can_pass_the_keyboard_on_while_a_field_has_it()
    {
        var first = AddField("first");
        var second = AddField("second");
        first.Activate();
        first.SceneObject.AddComponent<TabToNext>().Next = second;
        // The Tab itself must leave no character in either field, and the "x" must already go to
        // the second.
        Keyboard.Press(Key.Tab).Type("x");
        Assert.Equal(("", "x"), (first.Text, second.Text));

        // The listener changes the text in the middle of the submit. The field keeps the focus and
        // takes the next letter into the emptied text.
        second.Submitted.Add(_ => second.Text = "");
        Keyboard.Press(Key.Enter).Type("y");
        Assert.Equal("y", second.Text);
        second.IsInteractable = false;
        Assert.Null(Runtime.Events.Selected);
        second.Activate();
        Keyboard.Type("z");
        Assert.Equal("y", second.Text);

        first.Activate();
        // Destroying the focused field must end text input, and a key typed afterwards must find
        // no dead field.
        first.SceneObject.DestroyNow();
        Keyboard.Type("z");
        Assert.Null(Platform.TextInputArea);
    }

    [Fact]
    public void A_copied_field_is_typed_into_by_itself()
    {
        var original = AddField("original");
        original.ContentType = InputContentType.Pin;
        original.Limit = 4;
        original.Activate();
        Keyboard.Type("12");
        Take();

        var copy = original.SceneObject.Instantiate(Canvas.Transform).Get<InputField>()!;
        copy.Activate();
        // End drops the selection made by Activate. Then 3 and 4 are taken, while x is no digit
        // and 5 exceeds the limit of 4.
        Keyboard.Press(Key.End).Type("3x45");
        Assert.Equal(("12", "1234"), (original.Text, copy.Text));
        Assert.Equal("\u2022\u2022\u2022\u2022", copy.Display!.Text);
        // The copy's own selection and typing are missing here, so listeners added in code do not
        // pass to a copy.
        Assert.Equal(["deselected 12"], Take());
        // The original already had its caret object when it was copied. The copy must end up with
        // exactly one, and below itself rather than in the original.
        Assert.Single(copy.Viewport.Children, child => child.Name == copy.CaretName);
        Assert.True(copy.CaretTransform!.IsChildOf(copy.Transform));
    }

    private static Vector2 PlaceIn(InputField field, int index)
    {
        var area = field.Display!.CaretArea(index);
        return ScreenPoint.FromWorld(field.Display.Transform.LocalToWorldPoint(new Vector3(area.Center, 0f)), null);
    }

    private static float CaretInView(InputField field)
    {
        var area = field.Display!.CaretArea(field.Caret);
        return field.Viewport.WorldToLocalPoint(field.Display.Transform.LocalToWorldPoint(new Vector3(area.Center, 0f))).X;
    }

    /// <summary>
    /// The list told is shared by all fields and its entries carry no field name. The frames at the
    /// end let the new objects settle before a test measures or clicks them.
    /// </summary>
    private InputField AddField(string name)
    {
        var field = AddControl<InputField>(name, 400f, 80f);
        field.Viewport = Add<RectMask>("area", 0f, 0f, field.Transform).RectTransform;
        field.Viewport.Stretch(10f, 10f, 10f, 10f);
        field.Placeholder = AddText("hint", field.Viewport);
        field.Display = AddText("text", field.Viewport);
        field.Selected.Add(text => told.Add($"selected {text}"));
        field.Deselected.Add(text => told.Add($"deselected {text}"));
        field.Changed.Add(text => told.Add($"changed {text}"));
        field.Submitted.Add(text => told.Add($"submitted {text}"));
        RunFrames();
        return field;
    }

    private TextGraphic AddText(string name, Transform parent)
    {
        var text = Add<TextGraphic>(name, 0f, 0f, parent);
        text.RectTransform.Stretch();
        text.Size = 24f;
        return text;
    }

    private string[] Take()
    {
        var taken = told.ToArray();
        told.Clear();
        return taken;
    }

    private sealed class TabToNext : Component
    {
        public InputField? Next;

        protected override void OnFrame()
        {
            // Needs an InputField on the same object, and Next must be set before Tab is pressed
            // while that field is focused.
            if (App.Input.WasKeyPressed(Key.Tab) && this.Get<InputField>()!.IsFocused)
                Next!.Activate();
        }
    }
}
