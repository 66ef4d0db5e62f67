namespace Vyx2.Creations;

/// <summary>What the competitions screen shows. Its modes stand in this order.</summary>
public enum CompetitionViewState
{
    InitialLoading = 0,

    /// <summary>Another competition is on its way.</summary>
    LoadingData = 1,

    Open = 2,

    /// <summary>The player takes part.</summary>
    Submitted = 3,

    /// <summary>Entries are over, and the winners are not chosen yet.</summary>
    Closed = 4,

    Decided = 5,
}
