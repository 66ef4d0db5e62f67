using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>Chooses questions for all games, each level from a stack of its own.</summary>
/// <param name="content">The content pack.</param>
/// <param name="used">Text keys of the questions that were asked before the backend was started, in the order of their last use.</param>
internal sealed class QuizDeck(ContentFiles content, List<string> used)
{
    private readonly Dictionary<int, CardStack<QuizQuestion>> levels = content.Json("seed/quiz.json", new JArray())
        .Select(entry => QuizQuestion.Read((string)entry["id"]!, (string)entry["right"]!, (int)entry["level"]!))
        .GroupBy(question => question.Level)
        .ToDictionary(level => level.Key, level => new CardStack<QuizQuestion>([.. level], question => question.Key, used));

    public bool IsEmpty => levels.Count == 0;

    public QuizQuestion Draw(int level) => levels[level].Draw();

    public void Store(Transaction db, QuizQuestion question) => levels[question.Level].Store(db, question);
}
