/*
 * Holds one rank with its score; both stay 0 if absent.
 */
using Newtonsoft.Json;

namespace Zephra.Social;

public sealed class RankGraphData
{
    [JsonProperty("rank")]
    public int Rank { get; set; }

    [JsonProperty("score")]
    public long Score { get; set; }
}
