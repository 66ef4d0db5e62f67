namespace Vyx2.Creations;

/// <summary>How far the player has watched a creation that plays.</summary>
public enum WatchProgress
{
    Unstarted = 0,
    Started = 1,

    /// <summary>The player has watched enough to count as a viewer.</summary>
    Watched = 2,
    Ended = 3,
}
