/*
 * Plays many dress-up games in memory to check that the residents' taste, in choosing clothes as
 * well as in rating them, leaves a player a chance that grows with the number of fitting items he
 * wears.
 */
using LocalBackend.Account;
using LocalBackend.MiniGames;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.MiniGames;

public sealed class DressUpTasteTests
{
    private const int Games = 2000;

    private static readonly ContentFiles Content = new(new LocalBackendOptions().ContentFolder);

    /// <summary>
    /// Each game shuffles this array in place, and its first three entries are then both the rivals
    /// and the raters.
    /// </summary>
    private static readonly Resident[] Town = [.. Content.Json("seed/residents.json", new JArray()).Select(entry => new Resident(
        (string)entry["name"]!, (string)entry["name"]!, (int)entry["level"]!, 0, 0, [.. entry["likes"]!.Values<string>().OfType<string>()]))];

    [Theory]
    [InlineData(0, 0, 0.05)]
    [InlineData(2, 0.05, 0.4)]
    [InlineData(4, 0.5, 0.95)]
    public void Whoever_dresses_for_the_theme_often_beats_three_residents_but_not_always(int fitting, double least, double most)
    {
        var deck = new DressUpDeck(Content, new Catalogue(Content, "game"), []);
        var random = new Random(1);
        var wins = 0;
        for (var game = 0; game < Games; game++)
        {
            var theme = deck.DrawTheme();
            random.Shuffle(Town);
            string[] own = [.. theme.Fitting.Take(fitting)];
            var others = Town.Take(3).Select(resident => DressUpTaste.Choose(resident, theme, deck.Deal(theme, "girl", new HashSet<string>(), random), random)).ToArray();
            // A resident gets two ratings from the other two and 2 to 5 stars drawn for the
            // player, as Next leaves out its upper bound of 6. The player gets three ratings, and
            // a tie counts as his win.
            var stars = others.Select((outfit, index) => random.Next(2, 6) + Enumerable.Range(0, 3).Where(rater => rater != index).Sum(rater => DressUpTaste.Rate(Town[rater], theme, outfit)));
            wins += Town.Take(3).Sum(resident => DressUpTaste.Rate(resident, theme, own)) >= stars.Max() ? 1 : 0;
        }

        Assert.InRange((double)wins / Games, least, most);
    }
}
