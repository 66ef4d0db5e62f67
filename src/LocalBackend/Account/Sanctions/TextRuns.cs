namespace LocalBackend.Account;

/// <summary>Finds in one pass where runs of similar characters end. Searching again from each place would take far too long in a long text.</summary>
internal sealed class TextRuns
{
    private readonly int[] repetitions;
    private readonly int[] letters;
    private readonly int[] gaps;
    private readonly int[] signs;

    public TextRuns(string text)
    {
        Text = text;
        repetitions = EndsOf(at => at > 0 && text[at] == text[at - 1]);
        letters = EndsOf(at => char.IsLetter(text[at]));
        gaps = EndsOf(at => !char.IsLetterOrDigit(text[at]));
        signs = EndsOf(at => !char.IsLetterOrDigit(text[at]) && text[at] != ' ');

        int[] EndsOf(Predicate<int> isInRun)
        {
            var ends = new int[text.Length + 1];
            ends[text.Length] = text.Length;
            for (var at = text.Length - 1; at >= 0; at--)
                ends[at] = isInRun(at) ? ends[at + 1] : at;
            return ends;
        }
    }

    public string Text { get; }

    public int AfterRepetitions(int at) => repetitions[at];

    public int AfterLetters(int at) => letters[at];

    public int AfterGap(int at) => gaps[at];

    public int AfterSigns(int at) => signs[at];
}
