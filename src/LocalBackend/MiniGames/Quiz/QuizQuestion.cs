namespace LocalBackend.MiniGames;

/// <summary>A question with its text key and those of the correct and the wrong answers.</summary>
internal sealed record QuizQuestion(string Key, string Right, IReadOnlyList<string> Wrong, int Level)
{
    /// <summary>Creates a question. Keys of answers consist of the question's key and a letter, so they do not reveal which one is correct.</summary>
    public static QuizQuestion Read(string id, string right, int level)
    {
        var key = "QUIZ_" + id.ToUpperInvariant();
        return new QuizQuestion(key, $"{key}_{right}", [.. new[] { "A", "B", "C" }.Where(letter => letter != right).Select(letter => $"{key}_{letter}")], level);
    }
}
