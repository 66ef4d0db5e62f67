using Newtonsoft.Json;

namespace Zephra.Social;

/// <summary>A page of the best players.</summary>
public sealed class HighScoresGraphData
{
    [JsonProperty("topUsers", NullValueHandling = NullValueHandling.Ignore)]
    public List<HighScoreGraphData> HighScoresList { get; set; } = [];
}
