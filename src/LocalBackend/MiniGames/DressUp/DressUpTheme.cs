namespace LocalBackend.MiniGames;

/// <summary>What players dress up as in a round.</summary>
/// <param name="Key">Of its text.</param>
/// <param name="Fitting">The garments that suit it.</param>
internal sealed record DressUpTheme(string Key, IReadOnlySet<string> Fitting)
{
    public int CountFitting(IEnumerable<string> worn) => worn.Count(Fitting.Contains);
}
