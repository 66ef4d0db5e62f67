namespace LocalBackend.Rooms;

/// <summary>Measures how long a player has done nothing. Before such a player is sent away, there is a warning and some time to react.</summary>
internal sealed class Idleness(DateTimeOffset start, TimeSpan untilWarning)
{
    private static readonly TimeSpan ToAnswer = TimeSpan.FromMinutes(1);

    private DateTimeOffset lastActive = start;
    private DateTimeOffset? warned;

    public void End(DateTimeOffset now) => (lastActive, warned) = (now, null);

    /// <summary>Returns true once, when it is time for the warning.</summary>
    public bool TryWarn(DateTimeOffset now)
    {
        if (warned is not null || now - lastActive < untilWarning)
            return false;

        warned = now;
        return true;
    }

    public bool IsOver(DateTimeOffset now) => now - warned >= ToAnswer;
}
