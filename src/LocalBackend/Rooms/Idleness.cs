namespace LocalBackend.Rooms;

/// <summary>How long a player has done nothing. He is never sent off without a warning and the time to answer it.</summary>
internal sealed class Idleness(DateTimeOffset start, TimeSpan untilWarning)
{
    private static readonly TimeSpan ToAnswer = TimeSpan.FromMinutes(1);

    private DateTimeOffset lastActive = start;
    private DateTimeOffset? warned;

    public void End(DateTimeOffset now) => (lastActive, warned) = (now, null);

    /// <summary>True once, when the warning is due.</summary>
    public bool TryWarn(DateTimeOffset now)
    {
        if (warned is not null || now - lastActive < untilWarning)
            return false;

        warned = now;
        return true;
    }

    public bool IsOver(DateTimeOffset now) => now - warned >= ToAnswer;
}
