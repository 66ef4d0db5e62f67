using System.Globalization;
using System.Text;

namespace Engine.UI;

/// <summary>
/// A text with a caret and a selection, and what typing does to them. Places count UTF-16 units and never lie inside
/// what a reader sees as one character.
/// </summary>
public sealed class TextEditor
{
    private readonly EditHistory history = new();
    private TextStops stops = new("");

    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The end of the selection that stays when the caret moves on.</summary>
    public int Anchor { get; private set; }

    public int SelectionStart => Math.Min(Caret, Anchor);

    public int SelectionEnd => Math.Max(Caret, Anchor);

    public bool HasSelection => Caret != Anchor;

    public string SelectedText => Text[SelectionStart..SelectionEnd];

    /// <summary>The longest text in UTF-16 units; 0 for no limit.</summary>
    public int Limit { get; set; }

    public bool IsMultiLine { get; set; }

    /// <summary>Off, the whole text counts as one word, so that keys do not tell where the blanks of a password are.</summary>
    public bool HasWords { get; set; } = true;

    public TextValidator? Validator { get; set; }

    private EditState State => new(Text, Anchor, Caret);

    /// <summary>Replaces the text. The caret keeps its place before what follows it, or goes to the end.</summary>
    public void SetText(string? text)
    {
        var clean = (text ?? "").ReplaceLineEndings("\n");
        if (Limit > 0)
            clean = clean[..RoomFor(clean, Limit)];
        if (clean == Text)
            return;

        var rest = Text[Caret..];
        Replace(clean, clean.EndsWith(rest, StringComparison.Ordinal) ? clean.Length - rest.Length : clean.Length);
        history.Clear();
    }

    /// <summary>Puts characters in place of the selection, as far as they are allowed and have room.</summary>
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

        // Refused characters do not cost the selection.
        if (Text == kept)
            Restore(before);
        else
            history.Remember(before, stops.Next(before.Caret) == Caret && !string.IsNullOrWhiteSpace(clean) ? EditKind.Typing : EditKind.Other);
    }

    public void DeleteBack(bool word = false) => Delete(Target(forward: false, word));

    public void DeleteForward(bool word = false) => Delete(Target(forward: true, word));

    /// <summary>Goes one character or word on; from a selection, to its end on that side.</summary>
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

    /// <summary>Selects the word, the blanks or the signs around a place.</summary>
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

    /// <summary>How much of a text fits into some units without a character being split.</summary>
    private static int RoomFor(string text, int units) =>
        text.Length <= units ? text.Length : Array.FindLast(StringInfo.ParseCombiningCharacters(text), start => start <= units);

    private string Clean(string typed)
    {
        var clean = new StringBuilder(typed.Length);
        var lines = typed.ReplaceLineEndings("\n");

        // Whoever copies a whole line or a cell of a table gets its end too.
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

    /// <summary>Inserts what has room; false when that was not all.</summary>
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

    /// <summary>Asks for each unit of a character; one that is refused in part is refused as a whole.</summary>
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
