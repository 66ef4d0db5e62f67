using LocalBackend.Core;

namespace LocalBackend.MiniGames;

/// <summary>
/// Chooses questions or themes for all games. One comes again only after all others. Games store what they have used, so that the order goes on after a
/// restart.
/// </summary>
/// <param name="cards">The questions or themes.</param>
/// <param name="keyOf">Returns the text key of one.</param>
/// <param name="used">Text keys of those that were used before the restart.</param>
internal sealed class CardStack<T>(IReadOnlyList<T> cards, Func<T, string> keyOf, IReadOnlySet<string> used)
{
    private readonly Lock gate = new();
    private Queue<T> left = Shuffled(cards.Where(card => !used.Contains(keyOf(card))));

    public bool IsEmpty => cards.Count == 0;

    public T Draw()
    {
        lock (gate)
        {
            if (left.Count == 0)
                left = Shuffled(cards);
            return left.Dequeue();
        }
    }

    /// <summary>Stores that a card was used. After the last one, all may come again.</summary>
    public void Store(Transaction db, T card)
    {
        db.Execute($"insert or ignore into drawn_cards values ({keyOf(card)})");
        var stored = UsedCards.Read(db);
        if (!cards.All(other => stored.Contains(keyOf(other))))
            return;

        foreach (var other in cards)
            db.Execute($"delete from drawn_cards where card = {keyOf(other)}");
    }

    private static Queue<T> Shuffled(IEnumerable<T> cards)
    {
        var shuffled = cards.ToArray();
        Random.Shared.Shuffle(shuffled);
        return new Queue<T>(shuffled);
    }
}

internal static class UsedCards
{
    public static HashSet<string> Read(Transaction db) => [.. db.All($"select card from drawn_cards", row => row.GetString(0))];
}
