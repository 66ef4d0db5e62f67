/*
 * Checks with a hand-set TimeProvider that the backend's clock follows steps forward and ignores
 * steps back.
 */
namespace LocalBackend.Tests.Core;

public sealed class BackendClockTests
{
    [Fact]
    public void A_clock_that_is_set_back_while_the_game_runs_stops_no_time()
    {
        var machine = new MachineClock { Time = new DateTimeOffset(2027, 1, 31, 12, 0, 0, TimeSpan.Zero) };
        var clock = new BackendClock(machine);
        var start = clock.Now;

        // Hours since the start: -24 leaves 0, +1 makes 1, -720 leaves 1, +48 makes 49.
        foreach (var (jump, passed) in new[] { (-24, 0), (1, 1), (-720, 1), (48, 49) })
        {
            machine.Time += TimeSpan.FromHours(jump);
            Assert.Equal(TimeSpan.FromHours(passed), clock.Now - start);
        }
    }

    private sealed class MachineClock : TimeProvider
    {
        public DateTimeOffset Time { get; set; }

        public override DateTimeOffset GetUtcNow() => Time;
    }
}
