/*
 * Carries one placement; CompetitionId and DecidedAt are not reachable through the
 * ICompetitionPlacement interface.
 */
namespace Vyx2.Creations;

public sealed class CompetitionPlacementData : ICompetitionPlacement
{
    public string? CompetitionId { get; set; }

    public string? UgcType { get; set; }

    public string? UgcId { get; set; }

    public string? ProfileId { get; set; }

    public int Place { get; set; }

    public DateTime DecidedAt { get; set; }
}
