namespace Vyx2.Creations;

/// <summary>One competition. Its times are UTC; entries are accepted from the start up to and including the end.</summary>
public interface ICompetition
{
    string? Id { get; }

    /// <summary>The key of a text that is loaded on demand, like the description.</summary>
    string? Title { get; }

    string? BodyText { get; }

    /// <summary>The name of the competition's picture.</summary>
    string? ImageUrl { get; }

    DateTime StartTime { get; }

    DateTime EndTime { get; }

    /// <summary>The kind of creation that can be entered.</summary>
    string? Type { get; }

    CompetitionStatus Status { get; set; }
}
