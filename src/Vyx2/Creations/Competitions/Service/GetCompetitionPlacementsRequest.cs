/*
 * Fetches the placements of one type in a competition.
 */
namespace Vyx2.Creations;

public sealed class GetCompetitionPlacementsRequest(string competitionId, string type)
    : CompetitionRequest<CompetitionPlacementData[]>("GET", "competitions", competitionId, "placements", "type", type)
{
    /// <summary>
    /// An empty array lets callers enumerate the result without a null check.
    /// </summary>
    protected override CompetitionPlacementData[] GetEmptyValue() => [];
}
