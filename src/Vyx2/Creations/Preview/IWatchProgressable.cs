namespace Vyx2.Creations;

/// <summary>A renderer of creations that play to an end, such as movies.</summary>
public interface IWatchProgressable
{
    event Action<WatchProgress>? WatchProgressChanged;

    event Action? StartedPlaying;
}
