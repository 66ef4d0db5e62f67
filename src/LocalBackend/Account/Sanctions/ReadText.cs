using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace LocalBackend.Account;

/// <summary>
/// A text as a reader sees it: without invisible characters, with single blanks, and with plain small letters in place of wide or ornate ones.
/// </summary>
/// <param name="Places">For each character, its place in the original text.</param>
internal sealed partial record ReadText(string Text, IReadOnlyList<(int Start, int End)> Places)
{
    private const string WordsOfOneLetter = "aiur";
    private const int MostWordsBefore = 3;

    public static ReadText Of(string text)
    {
        var (read, places) = (new StringBuilder(), new List<(int, int)>());
        for (int start = 0, end; start < text.Length; start = end)
        {
            end = start + StringInfo.GetNextTextElementLength(text, start);
            var visible = string.Concat(text[start..end].EnumerateRunes().Where(IsVisible));
            foreach (var sign in visible.Normalize(NormalizationForm.FormKC).Select(sign => char.IsWhiteSpace(sign) ? ' ' : char.ToLowerInvariant(sign)))
            {
                if (char.GetUnicodeCategory(sign) == UnicodeCategory.NonSpacingMark || (sign == ' ' && read is [.., ' ']))
                    continue;

                read.Append(sign);
                places.Add((start, end));
            }
        }

        return new ReadText(read.ToString(), places);

        static bool IsVisible(Rune sign) => Rune.GetUnicodeCategory(sign) is not (UnicodeCategory.Format or UnicodeCategory.OtherNotAssigned);
    }

    /// <summary>
    /// Joins letters that are spaced out, as in "w o r d". The first ones can be words of their own, as in "u r a w o r d", so the text is also given with one,
    /// two and three of them left apart.
    /// </summary>
    public IEnumerable<ReadText> WithSpacedWordsJoined()
    {
        var spaced = SpacedWord().Matches(Text);
        return Enumerable.Range(0, MostWordsBefore + 1).Select(apart => Join(spaced, apart)).OfType<ReadText>();
    }

    public FilteredWord PlaceOf(Range range)
    {
        var (start, end) = (Places[range.Start.Value].Start, Places[range.End.Value - 1].End);
        return new FilteredWord(start, end - start);
    }

    private ReadText? Join(IEnumerable<Match> spaced, int apart)
    {
        var gaps = spaced.Select(word => word.Groups["gap"].Captures)
            .Where(between => between.Take(apart).All(gap => WordsOfOneLetter.Contains(Text[gap.Index - 1])))
            .SelectMany(between => between.Skip(apart)).SelectMany(gap => Enumerable.Range(gap.Index, gap.Length)).ToHashSet();
        return gaps.Count == 0 ? null : new ReadText(
            string.Concat(Text.Where((_, index) => !gaps.Contains(index))),
            [.. Places.Where((_, index) => !gaps.Contains(index))]);
    }

    [GeneratedRegex(@"(?<![\p{L}\p{N}])[\p{L}\p{N}](?:(?<gap>[^\p{L}\p{N}]{1,3})[\p{L}\p{N}](?![\p{L}\p{N}])){2,}")]
    private static partial Regex SpacedWord();
}
