using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>Chooses questions for all games. A question comes again only after all others of its level.</summary>
internal sealed class QuizDeck(ContentFiles content)
{
    private readonly Lock gate = new();
    private readonly QuizQuestion[] questions =
    [
        .. content.Json("seed/quiz.json", new JArray())
            .Select(entry => QuizQuestion.Read((string)entry["id"]!, (string)entry["right"]!, (int)entry["level"]!)),
    ];

    private readonly Dictionary<int, Queue<QuizQuestion>> stacks = [];

    public bool IsEmpty => questions.Length == 0;

    public QuizQuestion Draw(int level)
    {
        lock (gate)
        {
            if (!stacks.TryGetValue(level, out var stack) || stack.Count == 0)
            {
                var ofLevel = questions.Where(question => question.Level == level).ToArray();
                Random.Shared.Shuffle(ofLevel);
                stacks[level] = stack = new Queue<QuizQuestion>(ofLevel);
            }

            return stack.Dequeue();
        }
    }
}
