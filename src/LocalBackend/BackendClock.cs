using LocalBackend.Rewards;

namespace LocalBackend;

/// <summary>
/// The time of the backend, which a test can move forward. It never goes back, even if the machine's clock does; otherwise games, tokens and
/// locks that have begun would last too long.
/// </summary>
internal sealed class BackendClock(TimeProvider? machine = null)
{
    private readonly TimeProvider machine = machine ?? TimeProvider.System;
    private readonly Lock gate = new();
    private DateTimeOffset latest;
    private TimeSpan offset;

    public DateTimeOffset Now
    {
        get
        {
            lock (gate)
            {
                var time = machine.GetUtcNow();
                if (time < latest)
                    offset += latest - time;
                latest = time;
                return time + offset;
            }
        }
    }

    /// <summary>The current day in the game's town.</summary>
    public Period Today => Period.Day(Now);

    public Period Month => Period.Month(Now);

    public void Advance(TimeSpan time)
    {
        lock (gate)
            offset += time;
    }
}
