namespace Vyx2.MiniGames;

public sealed class DressUpGameEndEvent(IReadOnlyList<RankedScore> rankedScores) : EventBase
{
    /// <summary>The best first.</summary>
    public IReadOnlyList<RankedScore> RankedScores { get; } = rankedScores;
}
