namespace Vyx2.Creations;

/// <summary>Plays a creation that has an end.</summary>
public interface IWatchProgressable
{
    event Action<WatchProgress>? WatchProgressChanged;

    event Action? StartedPlaying;
}
