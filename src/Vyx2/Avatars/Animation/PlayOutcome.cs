namespace Vyx2.Avatars;

/// <summary>The result of a request to play an animation.</summary>
public enum PlayOutcome
{
    /// <summary>The animation reached its end, or was stopped or replaced.</summary>
    Ended,

    /// <summary>The animation could not be played.</summary>
    Failed,
}
