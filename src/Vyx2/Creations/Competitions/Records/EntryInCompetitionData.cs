namespace Vyx2.Creations;

/// <summary>The backend's answer to the question in which competition a creation takes part.</summary>
public sealed class EntryInCompetitionData
{
    public string? CompetitionId { get; set; }

    public string? Type { get; set; }
}
