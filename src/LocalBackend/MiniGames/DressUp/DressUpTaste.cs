using LocalBackend.Account;
using LocalBackend.Shops;

namespace LocalBackend.MiniGames;

/// <summary>Decides how residents dress, and how they rate other players.</summary>
internal static class DressUpTaste
{
    private const int FewestStars = 2;
    private const int FewestPieces = 3;
    private const int MostPieces = 5;
    private const int ForTheBestOutfit = 3;

    /// <summary>
    /// Chooses clothes for a resident. Residents with a higher level choose fitting ones more often, but all of them sometimes choose for fun.
    /// </summary>
    public static IReadOnlyList<string> Choose(Resident resident, DressUpTheme theme, IReadOnlyList<Item> offered, Random random)
    {
        var (taken, chosen) = (new HashSet<string>(), new List<string>());
        for (var pieces = random.Next(FewestPieces, MostPieces + 1); pieces > 0; pieces--)
        {
            var knowsBest = random.NextDouble() < 0.2 + (resident.Level / 50.0);
            var free = offered.Where(item => !item.Type.Split(',').Any(taken.Contains)).ToArray();
            var next = free.FirstOrDefault(item => resident.Likes.Contains(item.Id) && !chosen.Contains(item.Id))
                ?? free.FirstOrDefault(item => theme.Fitting.Contains(item.Id) == knowsBest)
                ?? free.FirstOrDefault();
            if (next is null)
                break;

            taken.UnionWith(next.Type.Split(','));
            chosen.Add(next.Id);
        }

        return chosen;
    }

    /// <summary>Number of stars from a resident: more if the clothes fit the theme, and one more for an item that the resident likes.</summary>
    public static int Rate(Resident resident, DressUpTheme theme, IReadOnlyList<string> worn)
    {
        var fitting = theme.CountFitting(worn);
        return FewestStars + (fitting > 0 ? 1 : 0) + (fitting >= ForTheBestOutfit ? 1 : 0) + (resident.Likes.Any(worn.Contains) ? 1 : 0);
    }
}
