using System.Globalization;
using System.Text;

namespace Engine.UI;

/// <summary>
/// A text with a caret and a selection, and what typing does to them. Places count UTF-16 units and never lie inside
/// what a reader sees as one character.
/// </summary>
public sealed class TextEditor
{
    private const int MostSteps = 200;

    private readonly List<Snapshot> past = [];
    private readonly List<Snapshot> future = [];
    private int[]? stops;
    private Edit lastEdit;

    private enum Edit
    {
        None,
        Typing,
        Deleting,
        Other,
    }

    private enum CharacterKind
    {
        Blank,
        Word,
        Sign,
    }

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

    /// <summary>Replaces the text. The caret keeps its place before what follows it, or goes to the end.</summary>
    public void SetText(string? text)
    {
        var clean = Fit(text ?? "");
        if (clean == Text)
            return;

        var rest = Text[Caret..];
        var caret = rest.Length <= clean.Length && clean.EndsWith(rest, StringComparison.Ordinal) ? clean.Length - rest.Length : clean.Length;
        Replace(clean, caret);
        past.Clear();
        future.Clear();
        lastEdit = Edit.None;
    }

    /// <summary>Puts characters in place of the selection, as far as they are allowed and have room.</summary>
    public void Type(string typed)
    {
        var before = new Snapshot(Text, Anchor, Caret);
        var kept = Text.Remove(SelectionStart, SelectionEnd - SelectionStart);
        Replace(kept, SelectionStart);

        var clean = Clean(typed);
        var characters = StringInfo.ParseCombiningCharacters(clean);
        for (var i = 0; i < characters.Length; i++)
        {
            var end = i + 1 < characters.Length ? characters[i + 1] : clean.Length;
            if (!Insert(clean[characters[i]..end]))
                break;
        }

        if (Text == kept)
            Restore(before);
        else
            Remember(before, characters.Length == 1 && !string.IsNullOrWhiteSpace(clean) ? Edit.Typing : Edit.Other);
    }

    public void DeleteBack(bool word = false) => Delete(word ? PreviousWord(Caret) : PreviousStop(Caret));

    public void DeleteForward(bool word = false) => Delete(word ? NextWord(Caret) : NextStop(Caret));

    /// <summary>Goes one character or word on; from a selection, to its end on that side.</summary>
    public void Step(bool forward, bool word = false, bool extend = false)
    {
        if (HasSelection && !extend && !word)
            MoveTo(forward ? SelectionEnd : SelectionStart);
        else if (word)
            MoveTo(forward ? NextWord(Caret) : PreviousWord(Caret), extend);
        else
            MoveTo(forward ? NextStop(Caret) : PreviousStop(Caret), extend);
    }

    public void MoveTo(int place, bool extend = false)
    {
        lastEdit = Edit.None;
        Caret = Snap(place);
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
        if (!HasWords || Text.Length == 0)
        {
            SelectAll();
            return;
        }

        place = Snap(place);
        var kind = KindAt(place < Text.Length && !(place > 0 && KindAt(place) == CharacterKind.Blank) ? place : place - 1);
        var (start, end) = (place, place);
        while (start > 0 && KindAt(start - 1) == kind)
            start--;
        while (end < Text.Length && KindAt(end) == kind)
            end++;
        Select(start, end);
    }

    public bool Undo() => Travel(past, future);

    public bool Redo() => Travel(future, past);

    /// <summary>Cuts a text to the limit without splitting a character, and brings its line ends into one form.</summary>
    private string Fit(string text)
    {
        text = text.ReplaceLineEndings("\n");
        if (Limit <= 0 || text.Length <= Limit)
            return text;

        var characters = StringInfo.ParseCombiningCharacters(text);
        return text[..Array.FindLast(characters, start => start <= Limit)];
    }

    private string Clean(string typed)
    {
        var clean = new StringBuilder(typed.Length);
        foreach (var rune in typed.ReplaceLineEndings("\n").EnumerateRunes())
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

    /// <summary>Inserts one whole character; false when the text is full.</summary>
    private bool Insert(string character)
    {
        if (Validator is { } validator)
        {
            var allowed = new StringBuilder(character.Length);
            foreach (var unit in character)
            {
                var (text, caret) = (Text, Caret);
                var answer = validator(ref text, ref caret, unit);
                if (answer == '\0')
                {
                    Replace(text ?? "", caret);
                    return true;
                }

                allowed.Append(answer);
            }

            character = allowed.ToString();
        }

        if (Limit > 0 && Text.Length + character.Length > Limit)
            return false;

        Replace(Text.Insert(Caret, character), Caret + character.Length);
        return true;
    }

    private void Delete(int to)
    {
        var before = new Snapshot(Text, Anchor, Caret);
        var (start, end) = HasSelection ? (SelectionStart, SelectionEnd) : (Math.Min(Caret, to), Math.Max(Caret, to));
        if (start == end)
            return;

        var edit = HasSelection ? Edit.Other : Edit.Deleting;
        Replace(Text.Remove(start, end - start), start);
        Remember(before, edit);
    }

    private void Replace(string text, int caret)
    {
        if (text != Text)
        {
            Text = text;
            stops = null;
        }

        Caret = Anchor = Snap(caret);
    }

    /// <summary>Keeps the state before an edit. A run of single letters or deletions is undone together.</summary>
    private void Remember(Snapshot before, Edit edit)
    {
        future.Clear();
        if (edit != lastEdit || edit == Edit.Other)
            past.Add(before);
        if (past.Count > MostSteps)
            past.RemoveAt(0);
        lastEdit = edit;
    }

    private bool Travel(List<Snapshot> from, List<Snapshot> to)
    {
        if (from.Count == 0)
            return false;

        to.Add(new Snapshot(Text, Anchor, Caret));
        var target = from[^1];
        from.RemoveAt(from.Count - 1);
        Restore(target);
        lastEdit = Edit.None;
        return true;
    }

    private void Restore(Snapshot snapshot)
    {
        Replace(snapshot.Text, snapshot.Caret);
        Anchor = snapshot.Anchor;
    }

    /// <summary>Where the characters begin, as a reader counts them.</summary>
    private int[] Stops() => stops ??= StringInfo.ParseCombiningCharacters(Text);

    private int Snap(int place)
    {
        if (place <= 0)
            return 0;
        if (place >= Text.Length)
            return Text.Length;

        var at = Array.BinarySearch(Stops(), place);
        return at >= 0 ? place : Stops()[~at - 1];
    }

    private int PreviousStop(int place) => Snap(place - 1);

    private int NextStop(int place)
    {
        var at = Array.BinarySearch(Stops(), place);
        return at >= 0 && at + 1 < Stops().Length ? Stops()[at + 1] : Text.Length;
    }

    private int PreviousWord(int place)
    {
        if (!HasWords)
            return 0;

        while (place > 0 && KindAt(place - 1) == CharacterKind.Blank)
            place--;
        for (var kind = place > 0 ? KindAt(place - 1) : CharacterKind.Blank; place > 0 && KindAt(place - 1) == kind;)
            place--;
        return place;
    }

    private int NextWord(int place)
    {
        if (!HasWords)
            return Text.Length;

        for (var kind = place < Text.Length ? KindAt(place) : CharacterKind.Blank; place < Text.Length && KindAt(place) == kind;)
            place++;
        while (place < Text.Length && KindAt(place) == CharacterKind.Blank)
            place++;
        return place;
    }

    /// <summary>What a UTF-16 unit belongs to; the parts of an emoji and accents never make a border.</summary>
    private CharacterKind KindAt(int place)
    {
        var first = Text[Snap(place)];
        return char.IsWhiteSpace(first) ? CharacterKind.Blank
            : char.IsLetterOrDigit(first) || char.IsSurrogate(first) || first == '_' ? CharacterKind.Word
            : CharacterKind.Sign;
    }

    private readonly record struct Snapshot(string Text, int Anchor, int Caret);
}
