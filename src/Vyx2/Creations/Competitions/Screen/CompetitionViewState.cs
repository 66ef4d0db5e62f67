namespace Vyx2.Creations;

/// <summary>States of the competitions screen. Its visual modes stand in the same order.</summary>
public enum CompetitionViewState
{
    InitialLoading = 0,

    /// <summary>The screen is loading another competition.</summary>
    LoadingData = 1,

    Open = 2,

    /// <summary>The player has entered a creation.</summary>
    Submitted = 3,

    /// <summary>No more entries are accepted, but the winners have not been chosen yet.</summary>
    Closed = 4,

    Decided = 5,
}
