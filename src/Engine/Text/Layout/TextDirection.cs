using System.Globalization;

namespace Engine.Text;

/// <summary>
/// Finds out which characters run from right to left. Each character gets a level, which is odd in that case. To put
/// a line in order, each stretch of characters at or above a level is reversed, starting with the highest level.
/// </summary>
internal static class TextDirection
{
    private enum Kind : byte
    {
        Neutral,
        LeftToRight,
        RightToLeft,
        Number,
    }

    public static bool IsRightToLeft(char character) =>
        character is >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFE';

    /// <summary>Finds the level of each character. Returns false, without levels, if the whole text runs from left to right.</summary>
    public static bool TryFindLevels(ReadOnlySpan<char> text, List<byte> levels)
    {
        levels.Clear();
        var isMixed = false;
        foreach (var character in text)
            isMixed |= IsRightToLeft(character);
        if (!isMixed)
            return false;

        while (!text.IsEmpty)
        {
            var end = text.IndexOf('\n');
            var paragraph = end < 0 ? text : text[..(end + 1)];
            AddParagraph(paragraph, levels);
            text = text[paragraph.Length..];
        }

        return true;
    }

    private static void AddParagraph(ReadOnlySpan<char> paragraph, List<byte> levels)
    {
        byte baseLevel = 0;
        foreach (var character in paragraph)
        {
            var kind = KindOf(character);
            if (kind is Kind.LeftToRight or Kind.RightToLeft)
            {
                baseLevel = kind == Kind.RightToLeft ? (byte)1 : (byte)0;
                break;
            }
        }

        var first = levels.Count;
        var strong = baseLevel == 1 ? Kind.RightToLeft : Kind.LeftToRight;
        var settled = 0;
        var sideBefore = baseLevel;
        for (var i = 0; i < paragraph.Length; i++)
        {
            var kind = KindAt(paragraph, i);
            if (kind == Kind.Neutral)
            {
                // An accent has the direction of its letter.
                var isExtension = i > 0 && TextCluster.Extends(paragraph[i]);
                levels.Add(isExtension ? levels[^1] : baseLevel);
                settled += isExtension && settled == i ? 1 : 0;
                continue;
            }

            if (kind != Kind.Number)
                strong = kind;
            var level = kind == Kind.RightToLeft ? (byte)1
                : kind == Kind.Number && strong == Kind.RightToLeft ? (byte)2
                : baseLevel == 1 ? (byte)2 : (byte)0;

            // Neutral characters between two pieces of the same direction take that direction. Here,
            // a number among Hebrew words counts as one of them.
            var side = kind == Kind.Number && strong == Kind.RightToLeft ? (byte)1 : level;
            for (var j = settled; j < i && sideBefore > 0 && side > 0; j++)
                levels[first + j] = Math.Min(sideBefore, side);

            levels.Add(level);
            sideBefore = side;
            settled = i + 1;
        }
    }

    /// <summary>Returns the kind of a character. Punctuation inside a number counts as part of the number.</summary>
    private static Kind KindAt(ReadOnlySpan<char> text, int at) =>
        text[at] is '.' or ',' or ':' or '/' && at > 0 && at + 1 < text.Length && char.IsDigit(text[at - 1]) && char.IsDigit(text[at + 1])
            ? Kind.Number
            : KindOf(text[at]);

    /// <summary>
    /// Of scripts that run from right to left, only letters set a direction. Their other signs may be invisible, and would show words in another order
    /// than the one in which they were checked.
    /// </summary>
    private static Kind KindOf(char character)
    {
        if (char.IsDigit(character))
            return Kind.Number;
        if (IsRightToLeft(character))
            return char.GetUnicodeCategory(character) is UnicodeCategory.OtherLetter ? Kind.RightToLeft : Kind.Neutral;
        return char.IsLetter(character) || char.GetUnicodeCategory(character) is UnicodeCategory.OtherNumber ? Kind.LeftToRight : Kind.Neutral;
    }
}
