namespace LocalBackend.Account;

/// <summary>
/// A text in which words are looked for. It knows where runs of similar characters end, since searching again from each place would take far too long
/// in a long text, and counts the steps of the search.
/// </summary>
internal sealed class TextRuns
{
    /// <summary>Shorter texts are read to their end, however many letters their signs may stand for.</summary>
    private const int AlwaysRead = 1_000;

    /// <summary>Most steps for each sign of a longer text. Ordinary ones take seven.</summary>
    private const int StepsForASign = 20;

    private int steps;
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

    /// <summary>Whether the search was given up, because nobody who means well writes like this.</summary>
    public bool IsGivenUp => Text.Length > AlwaysRead && steps > Text.Length * StepsForASign;

    public void CountStep() => steps++;

    public int AfterRepetitions(int at) => repetitions[at];

    public int AfterLetters(int at) => letters[at];

    public int AfterGap(int at) => gaps[at];

    public int AfterSigns(int at) => signs[at];
}
