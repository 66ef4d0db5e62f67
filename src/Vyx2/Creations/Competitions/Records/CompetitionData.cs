namespace Vyx2.Creations;

/// <summary>A competition as the backend sends it. Its times are UTC.</summary>
public sealed class CompetitionData
{
    public string? CompetitionId { get; set; }

    public string? Title { get; set; }

    public string? BodyText { get; set; }

    public string? Culture { get; set; }

    /// <summary>The name of the competition's picture.</summary>
    public string? ImageUrl { get; set; }

    public DateTime StartTime { get; set; }

    public DateTime EndTime { get; set; }

    public string[]? AcceptedTypes { get; set; }
}
