/*
 * Pairs a competition and creation type with a status.
 */
using Newtonsoft.Json;

namespace Vyx2.Creations;

public sealed class CompetitionStatusData
{
    public string? CompetitionId { get; set; }

    public string? UgcType { get; set; }

    /// <summary>
    /// Stays Open, the zero value, if the JSON lacks it.
    /// </summary>
    [JsonProperty("competitionStatus")]
    public CompetitionStatus Status { get; set; }
}
