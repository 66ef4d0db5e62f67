/*
 * Carries one entry; EnteredAt is not reachable through the ICompetitionEntry interface.
 */
namespace Vyx2.Creations;

public sealed class CompetitionEntryData : ICompetitionEntry
{
    public string? UgcId { get; set; }

    public string? UgcType { get; set; }

    public string? ProfileId { get; set; }

    public DateTime EnteredAt { get; set; }
}
