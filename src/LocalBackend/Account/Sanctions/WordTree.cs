namespace LocalBackend.Account;

/// <summary>
/// Finds many words and phrases in one pass, even if their letters are repeated, replaced by similar characters or separated by other characters.
/// In an entry, a blank stands for any gap or none, and a star at the end for any further letters.
/// </summary>
/// <param name="lookalikes">For a character, the letters that it may stand for.</param>
internal sealed class WordTree(IReadOnlyDictionary<char, string> lookalikes)
{
    private const int Nowhere = -1;

    private readonly Node words = new();

    /// <summary>Words that are also found in the middle of a longer word.</summary>
    private readonly Node insides = new();

    public void Add(string entry)
    {
        var word = entry.Trim('*');
        Add(words, word, entry.EndsWith('*'));
        if (entry.StartsWith('*'))
            Add(insides, word, entry.EndsWith('*'));
    }

    /// <param name="runs">The text in small letters.</param>
    public IEnumerable<Range> Find(TextRuns runs)
    {
        var text = runs.Text;
        for (int at = 0, word = 0; at < text.Length && !runs.IsGivenUp;)
        {
            if (IsEdge(text, at))
                word = at;
            var end = CanBegin(text[at]) ? FurthestEnd(word == at ? words : insides, runs, at, isInside: false) : Nowhere;
            if (end == Nowhere || !text.AsSpan(at, end - at).ContainsAnyInRange('a', 'z'))
            {
                at++;
                continue;
            }

            yield return word..end;
            while (++at < end)
            {
                if (IsEdge(text, at))
                    word = at;
            }
        }
    }

    /// <summary>
    /// Whether a word may begin or end here: anywhere except between two letters. So a digit or an underscore does not hide a word.
    /// </summary>
    private static bool IsEdge(string text, int at) => at == 0 || at == text.Length || !char.IsLetter(text[at - 1]) || !char.IsLetter(text[at]);

    private static void Add(Node root, string word, bool goesOn)
    {
        var node = root;
        foreach (var letter in word)
            node = node.Next.TryGetValue(letter, out var next) ? next : node.Next[letter] = new Node();
        node.IsEnd = true;
        node.GoesOn |= goesOn;
    }

    /// <summary>Whether a word may begin with this character. A star may not, because it can stand for too many letters.</summary>
    private static bool CanBegin(char sign) => sign != '*';

    /// <summary>The end of the longest entry that continues here, or <see cref="Nowhere"/>.</summary>
    /// <param name="isInside">
    /// Whether the word may end or repeat a letter here. It may not at its very beginning, nor after characters that separate its letters.
    /// </param>
    private int FurthestEnd(Node node, TextRuns runs, int at, bool isInside = true)
    {
        runs.CountStep();
        var text = runs.Text;
        var end = !isInside ? Nowhere : node.GoesOn ? runs.AfterLetters(at) : node.IsEnd && IsEdge(text, at) ? at : Nowhere;
        if (at == text.Length)
            return end;

        var sign = text[at];
        Try(node.Next.GetValueOrDefault(sign), at + 1);
        foreach (var letter in lookalikes.GetValueOrDefault(sign, ""))
            Try(node.Next.GetValueOrDefault(letter), at + 1);
        if (!isInside)
            return end;

        if (node.Next.TryGetValue(' ', out var phrase))
            Try(phrase, runs.AfterGap(at), isInside: false);
        if (char.IsLetterOrDigit(sign) && sign == text[at - 1])
            Try(node, runs.AfterRepetitions(at));
        else if (!char.IsLetterOrDigit(sign) && sign != ' ')
            Try(node, runs.AfterSigns(at), isInside: false);
        return end;

        void Try(Node? next, int from, bool isInside = true)
        {
            if (next is not null)
                end = Math.Max(end, FurthestEnd(next, runs, from, isInside));
        }
    }

    private sealed class Node
    {
        public Dictionary<char, Node> Next { get; } = [];

        public bool IsEnd { get; set; }

        public bool GoesOn { get; set; }
    }
}
