namespace Vyx2.Creations;

/// <summary>One competition. Its times are UTC; both belong to the time in which entries are taken.</summary>
public interface ICompetition
{
    string? Id { get; }

    /// <summary>A key of the on-demand texts, like the description.</summary>
    string? Title { get; }

    string? BodyText { get; }

    /// <summary>The name of the picture.</summary>
    string? ImageUrl { get; }

    DateTime StartTime { get; }

    DateTime EndTime { get; }

    /// <summary>What kind of creation takes part.</summary>
    string? Type { get; }

    CompetitionStatus Status { get; set; }
}
