namespace Vyx2.Creations;

/// <summary>A creation that takes part, and its maker.</summary>
public interface ICompetitionEntry
{
    string? UgcId { get; }

    string? UgcType { get; }

    string? ProfileId { get; }
}
