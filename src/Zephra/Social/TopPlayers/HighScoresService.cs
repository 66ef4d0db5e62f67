using Zephra.Net;

namespace Zephra.Social;

public sealed class HighScoresService : ServiceBase
{
    /// <summary>A page of the best players; null where the request failed.</summary>
    /// <param name="content">What the scores are for, such as "fame".</param>
    public Task<HighScoresGraphData?> GetHighScores(TimeScope timeScope, int pageSize, int pageIndex, string content, CancellationToken ct) =>
        new GetHighScoresEdgeRequest(timeScope, pageSize, pageIndex, content).TrySend(ct);

    /// <summary>The player's own places by fame; null where the request failed.</summary>
    public Task<RanksGraphData?> GetUserRanks(CancellationToken ct) => new GetUserRankEdgeRequest().TrySend(ct);
}
