using Zephra.Net;

namespace Zephra.Social;

public sealed class HighScoresService : ServiceBase
{
    /// <summary>Gives one page of the list of best players, or null if the request failed.</summary>
    /// <param name="content">The type of score, for example "fame".</param>
    public Task<HighScoresGraphData?> GetHighScores(TimeScope timeScope, int pageSize, int pageIndex, string content, CancellationToken ct) =>
        new GetHighScoresEdgeRequest(timeScope, pageSize, pageIndex, content).TrySend(ct);

    /// <summary>Gives the player's own ranks by fame, or null if the request failed.</summary>
    public Task<RanksGraphData?> GetUserRanks(CancellationToken ct) => new GetUserRankEdgeRequest().TrySend(ct);
}
