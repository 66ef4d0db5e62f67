namespace Zephra.Tests;

public sealed class ServerTimeTests : IDisposable
{
    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void The_clock_runs_on_from_the_last_date_that_made_sense()
    {
        var log = RecordingLog.Install();
        Assert.Equal(runtime.Clock.UtcNow, CurrentServerTime.UtcNow);

        CurrentServerTime.UpdateTime("Tue, 01 Jul 2031 10:00:00 GMT");
        runtime.Loop.Step(2.5);
        CurrentServerTime.UpdateTime("soon");

        Assert.Equal(new DateTime(2031, 7, 1, 10, 0, 2, 500, DateTimeKind.Utc), CurrentServerTime.UtcNow);
        Assert.Equal(["Failed to parse soon as DateTime"], log.Errors);
    }
}
