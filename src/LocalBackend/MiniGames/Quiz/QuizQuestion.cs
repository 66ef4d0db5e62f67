namespace LocalBackend.MiniGames;

/// <summary>The keys of a question and its three answers, and which of them is right.</summary>
internal sealed record QuizQuestion(string Key, string Right, IReadOnlyList<string> Wrong, int Level)
{
    /// <summary>Answers have the key of the question and a letter, which says nothing of what is right.</summary>
    public static QuizQuestion Read(string id, string right, int level)
    {
        var key = "QUIZ_" + id.ToUpperInvariant();
        return new QuizQuestion(key, $"{key}_{right}", [.. new[] { "A", "B", "C" }.Where(letter => letter != right).Select(letter => $"{key}_{letter}")], level);
    }
}
