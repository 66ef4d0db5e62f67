namespace Vyx2.Creations;

/// <summary>What a movie or one of its clips does.</summary>
public enum PlaybackState
{
    Stopped = 0,
    Playing = 1,
    Paused = 2,
    Ended = 3,
}
