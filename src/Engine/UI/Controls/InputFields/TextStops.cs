using System.Globalization;

namespace Engine.UI;

/// <summary>Finds the positions in a text where the caret can stand: between what a reader sees as characters, and at words.</summary>
internal sealed class TextStops(string text)
{
    private readonly int[] starts = StringInfo.ParseCombiningCharacters(text);

    private enum Kind
    {
        Blank,
        Word,
        Sign,
    }

    /// <summary>The nearest valid position at or before the given one.</summary>
    public int Snap(int place)
    {
        if (place <= 0)
            return 0;
        if (place >= text.Length)
            return text.Length;

        var at = Array.BinarySearch(starts, place);
        return at >= 0 ? place : starts[~at - 1];
    }

    public int Previous(int place) => Snap(place - 1);

    public int Next(int place)
    {
        var at = Array.BinarySearch(starts, place);
        return at >= 0 && at + 1 < starts.Length ? starts[at + 1] : text.Length;
    }

    /// <summary>The beginning of the word before a position.</summary>
    public int PreviousWord(int place)
    {
        while (place > 0 && KindAt(place - 1) == Kind.Blank)
            place--;
        return place == 0 ? 0 : Run(place - 1).Start;
    }

    /// <summary>The beginning of the next word after a position.</summary>
    public int NextWord(int place)
    {
        if (place < text.Length && KindAt(place) != Kind.Blank)
            place = Run(place).End;
        while (place < text.Length && KindAt(place) == Kind.Blank)
            place++;
        return place;
    }

    /// <summary>The range of the word, the spaces or the punctuation marks at a position. Between a word and a space, the word counts.</summary>
    public (int Start, int End) WordAt(int place)
    {
        if (text.Length == 0)
            return (0, 0);

        var isBehindWord = place > 0 && (place >= text.Length || KindAt(place) == Kind.Blank);
        return Run(isBehindWord ? place - 1 : place);
    }

    private (int Start, int End) Run(int place)
    {
        var kind = KindAt(place);
        var (start, end) = (place, place);
        while (start > 0 && KindAt(start - 1) == kind)
            start--;
        while (end < text.Length && KindAt(end) == kind)
            end++;
        return (start, end);
    }

    /// <summary>The kind of the character that a UTF-16 unit belongs to. Accents and parts of an emoji never separate words.</summary>
    private Kind KindAt(int place)
    {
        var first = text[Snap(place)];
        return char.IsWhiteSpace(first) ? Kind.Blank
            : char.IsLetterOrDigit(first) || char.IsSurrogate(first) || first == '_' ? Kind.Word
            : Kind.Sign;
    }
}
