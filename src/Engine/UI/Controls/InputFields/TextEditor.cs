using System.Globalization;
using System.Text;

namespace Engine.UI;

/// <summary>
/// A text with a caret and a selection, which typing changes. Positions count UTF-16 units
/// and are never inside what a reader sees as one character.
/// </summary>
public sealed class TextEditor
{
    private readonly EditHistory history = new();
    private TextStops stops = new("");

    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The end of the selection that stays in place when the caret moves.</summary>
    public int Anchor { get; private set; }

    public int SelectionStart => Math.Min(Caret, Anchor);

    public int SelectionEnd => Math.Max(Caret, Anchor);

    public bool HasSelection => Caret != Anchor;

    public string SelectedText => Text[SelectionStart..SelectionEnd];

    /// <summary>The maximum length of the text in UTF-16 units; 0 for no limit.</summary>
    public int Limit { get; set; }

    public bool IsMultiLine { get; set; }

    /// <summary>
    /// Whether keys can jump from word to word. If not, the whole text counts as one word, so
    /// that they do not reveal the spaces in a password.
    /// </summary>
    public bool HasWords { get; set; } = true;

    public TextValidator? Validator { get; set; }

    private EditState State => new(Text, Anchor, Caret);

    /// <summary>
    /// Replaces the text, whose former states can no longer be restored. If all was selected, it is so again, since the player is about to
    /// type something else. Otherwise the caret is placed as by <see cref="Correct"/>.
    /// </summary>
    public void SetText(string? text)
    {
        var wasAllSelected = HasSelection && SelectedText == Text;
        Correct(text);
        if (wasAllSelected && !HasSelection)
            Select(0, Text.Length);
        history.Clear();
    }

    /// <summary>
    /// Replaces the text as a part of the player's last step. The caret stays before the text that
    /// follows it or, if that has changed, moves to the end.
    /// </summary>
    public void Correct(string? text)
    {
        var clean = (text ?? "").ReplaceLineEndings("\n");
        if (Limit > 0)
            clean = clean[..RoomFor(clean, Limit)];
        if (clean == Text)
            return;

        var rest = Text[Caret..];
        Replace(clean, clean.EndsWith(rest, StringComparison.Ordinal) ? clean.Length - rest.Length : clean.Length);
    }

    /// <summary>Replaces the selection with the typed characters, as far as these are allowed and the limit leaves room.</summary>
    public void Type(string typed)
    {
        var before = State;
        Replace(Text.Remove(SelectionStart, SelectionEnd - SelectionStart), SelectionStart);
        var kept = Text;
        var clean = Clean(typed);
        if (Validator is null)
            Insert(clean);
        else
            InsertValidated(clean);

        // If all characters were refused, the selected text must not be lost.
        if (Text == kept)
            Restore(before);
        else
            history.Remember(before, stops.Next(before.Caret) == Caret && !string.IsNullOrWhiteSpace(clean) ? EditKind.Typing : EditKind.Other);
    }

    public void DeleteBack(bool word = false) => Delete(Target(forward: false, word));

    public void DeleteForward(bool word = false) => Delete(Target(forward: true, word));

    /// <summary>Moves the caret by one character or word. If text is selected, the caret moves to the end of the selection on that side.</summary>
    public void Step(bool forward, bool word = false, bool extend = false)
    {
        if (HasSelection && !extend && !word)
            MoveTo(forward ? SelectionEnd : SelectionStart);
        else
            MoveTo(Target(forward, word), extend);
    }

    public void MoveTo(int place, bool extend = false)
    {
        history.EndRun();
        Caret = stops.Snap(place);
        if (!extend)
            Anchor = Caret;
    }

    public void Select(int anchor, int caret)
    {
        MoveTo(anchor);
        MoveTo(caret, extend: true);
    }

    public void SelectAll() => Select(0, Text.Length);

    /// <summary>Selects the word, the spaces or the punctuation marks at a position.</summary>
    public void SelectWord(int place)
    {
        var (start, end) = HasWords ? stops.WordAt(stops.Snap(place)) : (0, Text.Length);
        Select(start, end);
    }

    public bool Undo()
    {
        var isDone = history.TryUndo(State, out var target);
        Restore(target);
        return isDone;
    }

    public bool Redo()
    {
        var isDone = history.TryRedo(State, out var target);
        Restore(target);
        return isDone;
    }

    /// <summary>How much of a text fits into the given number of UTF-16 units without splitting a character.</summary>
    private static int RoomFor(string text, int units) =>
        text.Length <= units ? text.Length : Array.FindLast(StringInfo.ParseCombiningCharacters(text), start => start <= units);

    private string Clean(string typed)
    {
        var clean = new StringBuilder(typed.Length);
        var lines = typed.ReplaceLineEndings("\n");

        // A line or a table cell copied as a whole ends with a line break, which is dropped here.
        foreach (var rune in (IsMultiLine ? lines : lines.TrimEnd('\n')).EnumerateRunes())
        {
            if (rune.Value == '\n')
                clean.Append(IsMultiLine ? '\n' : ' ');
            else if (rune.Value == '\t')
                clean.Append(' ');
            else if (!Rune.IsControl(rune) && rune != Rune.ReplacementChar)
                clean.Append(rune.ToString());
        }

        return clean.ToString();
    }

    /// <summary>Inserts as much of the text as the limit allows; returns false if that is not all.</summary>
    private bool Insert(string text)
    {
        var length = Limit > 0 ? RoomFor(text, Math.Max(0, Limit - Text.Length)) : text.Length;
        Replace(Text.Insert(Caret, text[..length]), Caret + length);
        return length == text.Length;
    }

    private void InsertValidated(string text)
    {
        var starts = StringInfo.ParseCombiningCharacters(text);
        for (var i = 0; i < starts.Length; i++)
        {
            var end = i + 1 < starts.Length ? starts[i + 1] : text.Length;
            if (!Insert(Validate(text[starts[i]..end])))
                return;
        }
    }

    /// <summary>Validates each UTF-16 unit of a character. If one of them is refused, the whole character is.</summary>
    private string Validate(string character)
    {
        var allowed = new StringBuilder(character.Length);
        foreach (var unit in character)
        {
            var (text, caret) = (Text, Caret);
            var answer = Validator!(ref text, ref caret, unit);
            if (answer == '\0')
            {
                Replace(text ?? "", caret);
                return "";
            }

            allowed.Append(answer);
        }

        return allowed.ToString();
    }

    private int Target(bool forward, bool word)
    {
        if (word && !HasWords)
            return forward ? Text.Length : 0;
        if (word)
            return forward ? stops.NextWord(Caret) : stops.PreviousWord(Caret);
        return forward ? stops.Next(Caret) : stops.Previous(Caret);
    }

    private void Delete(int to)
    {
        var before = State;
        var (start, end) = HasSelection ? (SelectionStart, SelectionEnd) : (Math.Min(Caret, to), Math.Max(Caret, to));
        if (start == end)
            return;

        Replace(Text.Remove(start, end - start), start);
        history.Remember(before, before.Anchor == before.Caret ? EditKind.Deleting : EditKind.Other);
    }

    private void Replace(string text, int caret)
    {
        if (text != Text)
        {
            Text = text;
            stops = new TextStops(text);
        }

        Caret = Anchor = stops.Snap(caret);
    }

    private void Restore(EditState state)
    {
        Replace(state.Text, state.Caret);
        Anchor = state.Anchor;
    }
}
