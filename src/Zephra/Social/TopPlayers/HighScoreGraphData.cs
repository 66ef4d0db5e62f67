/*
 * Holds one row of the top players list, filled by Json.NET from the fields that
 * GetHighScoresEdgeRequest selects.
 */
using Newtonsoft.Json;

namespace Zephra.Social;

public sealed class HighScoreGraphData
{
    /// <summary>The profile's id.</summary>
    [JsonProperty("entityId")]
    public string? EntityId { get; set; }

    [JsonProperty("rank")]
    public int Rank { get; set; }

    [JsonProperty("score")]
    public string? Score { get; set; }

    /// <summary>
    /// A null in the JSON is skipped, so the empty profile stays and readers need no null check.
    /// </summary>
    [JsonProperty("profile", NullValueHandling = NullValueHandling.Ignore)]
    public ProfileGraphData Profile { get; set; } = new();

    [JsonProperty("progressionLevel")]
    public int ProgressionLevel { get; set; }
}
