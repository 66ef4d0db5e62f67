namespace LocalBackend.MiniGames;

/// <summary>An action that a game runs at a certain time, unless it is cancelled before.</summary>
internal sealed class GameAlarm(DateTimeOffset due, Action ring)
{
    public DateTimeOffset Due => due;

    public bool IsCancelled { get; private set; }

    public void Cancel() => IsCancelled = true;

    public void Ring() => ring();
}
