namespace Vyx2.Avatars;

/// <summary>What has become of one wish to play an animation.</summary>
public enum PlayOutcome
{
    /// <summary>It has reached its end, or was stopped or replaced.</summary>
    Ended,

    /// <summary>It could not be played.</summary>
    Failed,
}
