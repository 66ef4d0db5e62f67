using System.Globalization;

namespace Engine.Text;

/// <summary>
/// Finds out which characters run from right to left. Odd levels do; a line is put in order by turning around each
/// stretch of a level and above, the highest first.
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

    /// <summary>Gives a level for each character, or false where all run from left to right.</summary>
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
                // An accent runs with its letter.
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

            // What stands between two pieces of one direction goes with them; a number among Hebrew words is one of them.
            var side = kind == Kind.Number && strong == Kind.RightToLeft ? (byte)1 : level;
            for (var j = settled; j < i && sideBefore > 0 && side > 0; j++)
                levels[first + j] = Math.Min(sideBefore, side);

            levels.Add(level);
            sideBefore = side;
            settled = i + 1;
        }
    }

    /// <summary>Signs inside a number belong to it.</summary>
    private static Kind KindAt(ReadOnlySpan<char> text, int at) =>
        text[at] is '.' or ',' or ':' or '/' && at > 0 && at + 1 < text.Length && char.IsDigit(text[at - 1]) && char.IsDigit(text[at + 1])
            ? Kind.Number
            : KindOf(text[at]);

    private static Kind KindOf(char character)
    {
        if (IsRightToLeft(character))
            return char.IsDigit(character) ? Kind.Number : Kind.RightToLeft;
        if (char.IsDigit(character))
            return Kind.Number;
        return char.IsLetter(character) || char.GetUnicodeCategory(character) is UnicodeCategory.OtherNumber ? Kind.LeftToRight : Kind.Neutral;
    }
}
