/*
 * Checks the editing rules of TextEditor without any scene or field around it. Each test gets a
 * fresh editor, puts text in through Type, as a player would, or SetText, as a program would, and
 * then compares text, caret and selection. Positions count UTF-16 units, yet the caret and
 * deletions treat a visible character of several units as one.
 */
using Engine.UI;

namespace Engine.Tests;

public sealed class TextEditorTests
{
    /// <summary>
    /// One visible character of 8 units: three emoji of two units each and two joiners.
    /// </summary>
    private const string Family = "\U0001F469\u200D\U0001F469\u200D\U0001F467";

    private readonly TextEditor editor = new();

    [Fact]
    public void Typing_replaces_the_selection_and_deleting_takes_whole_characters()
    {
        editor.Type("hello world");
        editor.Select(0, 5);
        editor.Type("e\u0301" + Family);
        Assert.Equal("e\u0301" + Family + " world", editor.Text);

        editor.DeleteBack();
        Assert.Equal("e\u0301 world", editor.Text);
        editor.DeleteBack();
        editor.DeleteForward();
        Assert.Equal("world", editor.Text);
        // 99 is held to the end of the text, where deleting forward finds nothing to take.
        editor.MoveTo(99);
        editor.DeleteForward();
        editor.DeleteBack(word: true);
        editor.DeleteBack();
        Assert.Equal("", editor.Text);
    }

    [Fact]
    public void Keys_go_by_characters_and_words()
    {
        editor.SetText("one, " + Family + "two  three");
        editor.MoveTo(0);
        // A step ends after "one" (3), after the comma and space (5), after the family, "two" and
        // both spaces (5 + 8 + 5 = 18), then at the end (23), where it stays.
        int[] stops = [3, 5, 5 + Family.Length + 5, editor.Text.Length, editor.Text.Length];
        foreach (var stop in stops)
        {
            editor.Step(forward: true, word: true);
            Assert.Equal(stop, editor.Caret);
        }

        editor.MoveTo(5);
        editor.Step(forward: true, extend: true);
        Assert.Equal(Family, editor.SelectedText);
        // Without extend, a step back only collapses the selection to its start and goes no
        // further.
        editor.Step(forward: false);
        Assert.Equal((5, false), (editor.Caret, editor.HasSelection));
        // 8 lies inside the family, which spans 5 to 13, so the caret goes back to its start.
        editor.MoveTo(8);
        Assert.Equal(5, editor.Caret);

        editor.SelectWord(editor.Text.Length);
        Assert.Equal("three", editor.SelectedText);
        editor.HasWords = false;
        editor.SelectWord(2);
        Assert.Equal(editor.Text, editor.SelectedText);
    }

    /// <summary>
    /// The emoji would bring "ab" to 4 units, so a limit of 3 ends there and the "c" after it is
    /// dropped too, although it would fit. A limit of 0 means none.
    /// </summary>
    [Theory]
    [InlineData(3, "ab\U0001F600c", "ab")]
    [InlineData(4, "ab\U0001F600c", "ab\U0001F600")]
    [InlineData(3, "abe\u0301", "ab")]
    [InlineData(0, "abe\u0301", "abe\u0301")]
    public void The_limit_counts_units_and_cuts_no_character(int limit, string text, string expected)
    {
        editor.Limit = limit;
        editor.Type(text);
        Assert.Equal(expected, editor.Text);
        editor.SetText("");
        editor.SetText(text);
        Assert.Equal(expected, editor.Text);
    }

    /// <summary>
    /// Standard turns a line break or tab into one space and drops control characters and half
    /// surrogate pairs. Decimal takes the comma as its separator and refuses a second one, and Name
    /// capitalises words but not the letter after an apostrophe.
    /// </summary>
    [Theory]
    [InlineData(InputContentType.Standard, "a\r\nb\tc\u0007\uD83D", "a b c")]
    [InlineData(InputContentType.Password, "secret\r\n", "secret")]
    [InlineData(InputContentType.Integer, "-1-2.5a", "-125")]
    [InlineData(InputContentType.Decimal, "-1,2.5a", "-1.25")]
    [InlineData(InputContentType.Alphanumeric, "a1 \u00E9_\U0001F600b", "a1b")]
    [InlineData(InputContentType.Name, " ann  mary o'neil3", "Ann Mary O'neil")]
    [InlineData(InputContentType.Email, "a..b@c@d e.org", "a.b@cde.org")]
    [InlineData(InputContentType.Pin, "12a4", "124")]
    public void Each_content_type_takes_its_characters(InputContentType type, string typed, string expected)
    {
        // Keeps the expected decimal separator a point whatever the machine's language.
        System.Globalization.CultureInfo.CurrentCulture = System.Globalization.CultureInfo.InvariantCulture;
        editor.Validator = type.Validator();
        editor.Type(typed);
        Assert.Equal(expected, editor.Text);
    }

    [Fact]
    public void A_validator_may_write_the_text_itself()
    {
        editor.Validator = static (ref string text, ref int caret, char typed) =>
        {
            text = text.Insert(caret, typed == '5' ? "10" : "");
            caret = text.Length;
            // A zero character tells the editor to insert nothing more, as the text is already
            // written.
            return '\0';
        };

        editor.Type("x5");
        Assert.Equal(("10", 2), (editor.Text, editor.Caret));
        editor.SelectAll();
        editor.Type("x");
        // Typing that comes to nothing must leave the selected text and its selection alone.
        Assert.Equal("10", editor.SelectedText);
    }

    [Fact]
    public void A_run_of_letters_is_undone_together()
    {
        foreach (var letter in "hello you")
            editor.Type(letter.ToString());
        editor.SelectAll();
        editor.Type("!");

        Assert.True(editor.Undo());
        Assert.Equal("hello you", editor.SelectedText);
        editor.Undo();
        Assert.Equal("hello ", editor.Text);
        editor.Redo();
        Assert.Equal("hello you", editor.Text);
        editor.Undo();
        editor.Type("X");
        // Typing after an undo drops what could have been redone.
        Assert.False(editor.Redo());

        editor.Type(":)");
        editor.Correct("hello X\U0001F642");
        // The typed ":)" and its correction go in one step.
        editor.Undo();
        Assert.Equal("hello X", editor.Text);

        editor.SetText("from outside");
        Assert.False(editor.Undo());

        // A field that somebody has emptied is emptied for the next player.
        editor.SelectAll();
        editor.DeleteBack();
        // The text is empty already, but setting it still has to forget the history.
        editor.SetText("");
        Assert.False(editor.Undo());
    }

    [Fact]
    public void A_text_set_from_outside_leaves_the_caret_before_what_follows_it()
    {
        editor.Type("so :) nice");
        editor.MoveTo(5);
        editor.SetText("so \U0001F600 nice");
        // Five units, " nice", follow the caret before and after, so it stands at 10 - 5 = 5.
        Assert.Equal(5, editor.Caret);
        editor.SetText("new");
        Assert.Equal(3, editor.Caret);

        // Whoever has selected everything is about to type something else.
        editor.SelectAll();
        editor.SetText("newer");
        editor.Type("mine");
        Assert.Equal("mine", editor.Text);
    }
}
