using LocalBackend.Core;

namespace LocalBackend.MiniGames;

/// <summary>
/// Chooses questions or themes for all games: first those that were never used, then one of the half that was used longest ago. Games store what they have
/// used, so that the order goes on after a restart.
/// </summary>
/// <param name="cards">The questions or themes.</param>
/// <param name="keyOf">Returns the text key of one.</param>
/// <param name="used">Text keys of those that were used before the restart, in the order of their last use.</param>
internal sealed class CardStack<T>(IReadOnlyList<T> cards, Func<T, string> keyOf, List<string> used)
{
    private readonly Lock gate = new();
    private readonly List<T> byLastUse = [.. cards.OrderBy(card => used.IndexOf(keyOf(card)))];
    private int unused = cards.Count(card => !used.Contains(keyOf(card)));

    public bool IsEmpty => cards.Count == 0;

    public T Draw()
    {
        lock (gate)
        {
            var place = Random.Shared.Next(unused > 0 ? unused-- : (cards.Count + 1) / 2);
            var card = byLastUse[place];
            byLastUse.RemoveAt(place);
            byLastUse.Add(card);
            return card;
        }
    }

    /// <summary>Stores that a card was used.</summary>
    public void Store(Transaction db, T card) => db.Execute($"insert or replace into drawn_cards (card) values ({keyOf(card)})");
}

internal static class UsedCards
{
    /// <summary>The text keys of all cards that were ever used, in the order of their last use.</summary>
    public static List<string> Read(Transaction db) => db.All($"select card from drawn_cards order by number", row => row.GetString(0));
}
