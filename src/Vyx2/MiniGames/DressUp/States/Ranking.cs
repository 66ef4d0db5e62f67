namespace Vyx2.MiniGames;

/// <summary>Calculates places from scores. Players with equal scores share a place, and the places after it are skipped: 1, 1, 3.</summary>
internal static class Ranking
{
    /// <param name="scores">The scores, the best first.</param>
    public static IReadOnlyList<int> Of(IEnumerable<int> scores)
    {
        var places = new List<int>();
        int? former = null;
        foreach (var score in scores)
        {
            places.Add(score == former ? places[^1] : places.Count + 1);
            former = score;
        }

        return places;
    }
}
