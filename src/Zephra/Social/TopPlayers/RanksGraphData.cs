using Newtonsoft.Json;

namespace Zephra.Social;

/// <summary>The player's own ranks; 0 means that he has none.</summary>
public sealed class RanksGraphData
{
    [JsonProperty("allTime", NullValueHandling = NullValueHandling.Ignore)]
    public RankGraphData AllTime { get; set; } = new();

    [JsonProperty("weekly", NullValueHandling = NullValueHandling.Ignore)]
    public RankGraphData Weekly { get; set; } = new();
}
