/*
 * Checks the clock that is set by server dates and the caching that depends on its day. Time moves
 * only through runtime.Loop.Step or a new server date, so midnight can be crossed exactly when a
 * test wants it. The last two tests count how often a cached value is fetched to see whether a day
 * has ended.
 */
namespace Zephra.Tests;

public sealed class ServerTimeTests : IDisposable
{
    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void The_clock_runs_on_from_the_last_date_that_made_sense()
    {
        var log = RecordingLog.Install();
        // Before the first server date the clock of the runtime is used.
        Assert.Equal(runtime.Clock.UtcNow, CurrentServerTime.UtcNow);

        CurrentServerTime.UpdateTime("Tue, 01 Jul 2031 10:00:00 GMT");
        runtime.Loop.Step(2.5);
        // A text that is no date is logged and otherwise ignored, so the result is 10:00:00 plus
        // the 2.5 seconds stepped.
        CurrentServerTime.UpdateTime("soon");

        Assert.Equal(new DateTime(2031, 7, 1, 10, 0, 2, 500, DateTimeKind.Utc), CurrentServerTime.UtcNow);
        Assert.Equal(["Failed to parse soon as DateTime"], log.Errors);
    }

    [Fact]
    public void A_new_day_is_told_once_and_ends_what_was_kept_for_the_last_also_after_a_sleep()
    {
        var (days, fetched) = (0, 0);
        var cache = new CacheProvider(new TimeService()).SessionCache;
        new EventBus().BindToEvent<NewDayEvent>(_ => days++);
        CurrentServerTime.UpdateTime("Tue, 01 Jul 2031 23:59:58 GMT");
        Today.Follow().Detach("Nobody hears of new days");
        // Two reads on one day share a single fetch, and the value is the number of that fetch.
        Assert.Equal((1, 1), (Read(), Read()));

        RunFor(3);
        // 23:59:58 plus three seconds is past midnight: one new fetch, and one event although
        // several frames ran.
        Assert.Equal((2, 2, 1), (Read(), Read(), days));

        CurrentServerTime.UpdateTime("Fri, 04 Jul 2031 07:00:00 GMT");
        RunFor(1);
        // The jump to 4 July skips a day but is told as one new day.
        Assert.Equal((3, 2), (Read(), days));

        // The first answer sets a machine right whose clock was ahead.
        CurrentServerTime.UpdateTime("Thu, 03 Jul 2031 07:00:00 GMT");
        RunFor(1);
        // Going back to 3 July also ends the cached value, hence a fourth fetch, but no new day is
        // announced.
        Assert.Equal((4, 2), (Read(), days));

        int Read() => cache.FromSource(() => ++fetched).ForToday().GetValue("gifts", "");

        void RunFor(int seconds)
        {
            for (var i = 0; i < seconds; i++)
                runtime.Loop.Step(1);
        }
    }

    [Fact]
    public void What_was_asked_for_yesterday_and_answered_today_is_asked_for_again()
    {
        var cache = new CacheProvider(new TimeService()).SessionCache;
        var answers = new List<TaskCompletionSource<string>>();
        CurrentServerTime.UpdateTime("Tue, 01 Jul 2031 23:59:59 GMT");
        runtime.Loop.Step(0);
        Read();
        runtime.Loop.Step(2);
        answers[0].SetResult("yesterday's gifts");
        // A step of zero seconds lets the loop handle the answer without moving the clock.
        runtime.Loop.Step(0);

        Read();
        // The answer came at 00:00:01 to a question from 23:59:59, so it may not serve the new day
        // and the source is asked again.
        Assert.Equal(2, answers.Count);

        // Each call to the source leaves an open task in answers, which the test completes by hand
        // when it suits.
        void Read() => _ = cache.FromSource(() =>
        {
            answers.Add(new TaskCompletionSource<string>());
            return answers[^1].Task;
        }).ForToday().GetValueAsync("gifts", "");
    }
}
