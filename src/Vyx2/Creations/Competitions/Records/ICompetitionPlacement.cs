/*
 * Tells which player's creation took which place.
 */
namespace Vyx2.Creations;

public interface ICompetitionPlacement
{
    string? ProfileId { get; }

    int Place { get; }

    string? UgcId { get; }

    string? UgcType { get; }
}
