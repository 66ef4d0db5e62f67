using Newtonsoft.Json;

namespace Zephra.Social;

/// <summary>One page of the list of best players.</summary>
public sealed class HighScoresGraphData
{
    [JsonProperty("topUsers", NullValueHandling = NullValueHandling.Ignore)]
    public List<HighScoreGraphData> HighScoresList { get; set; } = [];
}
