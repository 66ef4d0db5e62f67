namespace Vyx2.Creations;

/// <summary>How far a player has come with a creation that plays.</summary>
public enum WatchProgress
{
    Unstarted = 0,
    Started = 1,

    /// <summary>Long enough to count as a view.</summary>
    Watched = 2,
    Ended = 3,
}
