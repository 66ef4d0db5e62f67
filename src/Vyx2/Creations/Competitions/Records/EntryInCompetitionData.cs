namespace Vyx2.Creations;

/// <summary>Where a creation takes part.</summary>
public sealed class EntryInCompetitionData
{
    public string? CompetitionId { get; set; }

    public string? Type { get; set; }
}
