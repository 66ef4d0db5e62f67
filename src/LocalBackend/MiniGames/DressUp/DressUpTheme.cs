namespace LocalBackend.MiniGames;

/// <summary>The theme of a round, for which players dress.</summary>
/// <param name="Key">Text key of the theme.</param>
/// <param name="Fitting">Ids of the garments that fit the theme.</param>
internal sealed record DressUpTheme(string Key, IReadOnlySet<string> Fitting)
{
    public int CountFitting(IEnumerable<string> worn) => worn.Count(Fitting.Contains);
}
