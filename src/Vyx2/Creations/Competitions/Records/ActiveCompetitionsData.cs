/*
 * Wraps an array of competitions, which is null until set.
 */
namespace Vyx2.Creations;

public sealed class ActiveCompetitionsData
{
    public CompetitionData[]? ActiveCompetitions { get; set; }
}
