namespace LocalBackend;

/// <summary>The time of the backend, which a test can move.</summary>
internal sealed class BackendClock
{
    private long offsetTicks;

    public DateTimeOffset Now => DateTimeOffset.UtcNow + TimeSpan.FromTicks(Interlocked.Read(ref offsetTicks));

    public void Advance(TimeSpan time) => Interlocked.Add(ref offsetTicks, time.Ticks);
}
