namespace Vyx2.MiniGames;

/// <summary>Equal scores share a place, and the next one counts all before it: 1, 1, 3.</summary>
internal static class Ranking
{
    /// <param name="scores">The best first.</param>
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
