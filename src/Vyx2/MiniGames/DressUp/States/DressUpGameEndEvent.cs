namespace Vyx2.MiniGames;

public sealed class DressUpGameEndEvent(IReadOnlyList<RankedScore> rankedScores) : EventBase
{
    /// <summary>The places and scores of all players, the best first.</summary>
    public IReadOnlyList<RankedScore> RankedScores { get; } = rankedScores;
}
