namespace LocalBackend.MiniGames;

/// <summary>Something that a game will do when its time has come.</summary>
internal sealed class GameAlarm(DateTimeOffset due, Action ring)
{
    public DateTimeOffset Due => due;

    public bool IsCancelled { get; private set; }

    public void Cancel() => IsCancelled = true;

    public void Ring() => ring();
}
