namespace Vyx2.Creations;

/// <summary>A creation that takes part in a competition, and its author.</summary>
public interface ICompetitionEntry
{
    string? UgcId { get; }

    string? UgcType { get; }

    string? ProfileId { get; }
}
