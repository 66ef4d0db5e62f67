/*
 * Draws cards over many evenings, each with a newly opened database on the same file and a new
 * stack, so that only the stored draws link one evening to the next.
 */
using LocalBackend.Core;
using LocalBackend.MiniGames;

namespace LocalBackend.Tests.MiniGames;

public sealed class CardStackTests
{
    private const int Evenings = 20;
    private const int DrawsOfAnEvening = 4;

    [Fact]
    public void Each_evening_brings_what_came_longest_ago()
    {
        var folder = Directory.CreateTempSubdirectory("cards-");
        string[] cards = ["a", "b", "c", "d", "e", "f", "g", "h", "i", "j"];
        List<string> drawn = [];

        for (var evening = 0; evening < Evenings; evening++)
        {
            using var database = new Database(Path.Combine(folder.FullName, "backend.sqlite"), new BackendClock());
            var stack = new CardStack<string>(cards, card => card, database.Run(UsedCards.Read));
            for (var draw = 0; draw < DrawsOfAnEvening; draw++)
            {
                drawn.Add(stack.Draw());
                // Stored before the next draw, as the card just added is the last in the list.
                database.Run(db => { stack.Store(db, drawn[^1]); });
            }
        }

        folder.Delete(recursive: true);
        Assert.Distinct(drawn.Take(cards.Length));
        // With ten cards the window is five: draw 10 must differ from draws 5 to 9.
        Assert.All(drawn.Index().Skip(cards.Length), draw => Assert.DoesNotContain(draw.Item, drawn[(draw.Index - (cards.Length / 2))..draw.Index]));
    }
}
