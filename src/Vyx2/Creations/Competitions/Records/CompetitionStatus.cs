namespace Vyx2.Creations;

public enum CompetitionStatus
{
    Open = 0,

    /// <summary>Entries are over, and the winners are still to be chosen.</summary>
    Undecided = 1,

    Decided = 2,
}
