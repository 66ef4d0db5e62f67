using LocalBackend.Rewards;

namespace LocalBackend;

/// <summary>
/// The time of the backend, which a test can move. It follows the machine's clock forward, as after a sleep, but not back: rounds of games,
/// tokens and locks that have begun would wait for a time that is over.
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

    /// <summary>The town's day.</summary>
    public Period Today => Period.Day(Now);

    public Period Month => Period.Month(Now);

    public void Advance(TimeSpan time)
    {
        lock (gate)
            offset += time;
    }
}
