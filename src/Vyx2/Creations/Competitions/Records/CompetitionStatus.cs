namespace Vyx2.Creations;

public enum CompetitionStatus
{
    Open = 0,

    /// <summary>No more entries are accepted, but the winners have not been chosen yet.</summary>
    Undecided = 1,

    Decided = 2,
}
