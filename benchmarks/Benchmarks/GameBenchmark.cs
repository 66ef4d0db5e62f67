/*
 * Drives the game's own loop against a backend, with each step given the real time that has
 * passed. Derived benchmarks call SignIn first and then the other actions, which all go through
 * Play: it steps until a condition holds, keeps to about 60 frames a second and gives up after a
 * minute. The stopwatch, the time of the last step and the frame list are shared, so calls must
 * follow one another and not nest.
 */
using System.Diagnostics;
using System.Numerics;
using Crowd;
using Engine;
using Engine.Desktop.Secrets;
using Vyx2;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Core;

namespace Benchmarks;

/// <summary>Runs the real game against a backend, frame by frame and in real time.</summary>
internal abstract partial class GameBenchmark
{
    private readonly Stopwatch watch = Stopwatch.StartNew();
    private readonly List<double> frames = [];
    private TimeSpan last;

    protected static bool IsInRoom => CurrentMultiplayerChatRoom.Value is { IsActive: true } && !ChatRoomManager.Instance.IsJoining;

    /// <summary>
    /// Runs the work on the thread pool and blocks the caller, so the game takes no steps
    /// meanwhile.
    /// </summary>
    protected static T Aside<T>(Func<Task<T>> work) => Task.Run(work).GetAwaiter().GetResult();

    protected static RuntimeOptions OptionsIn(string data) => new RuntimeOptions
    {
        Time = TimeProvider.System,
        DataFolder = data,
        CacheFolder = Path.Combine(data, "cache"),
        Secrets = MachineSecrets.Open("Vyx2", Path.Combine(data, "secrets")),
    }.WithGameNames();

    protected void SignIn(string backend, Resident player)
    {
        Log.Handler = new ExceptionsOnly(Log.Handler);
        BackendAddress.Value = backend;
        UnaskedPopups.AreWanted = false;
        App.Scenes.Load(GameConfig.Instance.BootstrapSceneName);
        // The bootstrap scene has to be ready before the session can be asked about a login.
        Play(() => App.Lifecycle.IsReady);
        // A session that is already logged in skips the login and goes straight on to the room.
        if (!DataModels.Get<UserSession>().IsLoggedIn())
        {
            var login = new LoginData { LoginName = player.LoginName, LoginPassword = player.Password };
            EventBus.Instance.Publish(new LoginEvent(LoginEventType.LOGIN, new LoginPayload { LoginData = login }));
        }

        Play(() => IsInRoom);
        // Two further seconds, so that what arrives after the room doesn't fall into a
        // measurement.
        Play(seconds: 2);
    }

    /// <returns>The seconds from asking for a room until standing in it.</returns>
    protected double Enter(string room) => Stopwatches.Time(() =>
    {
        var request = ChatRoomManager.Instance.RequestRoom(room, CancellationToken.None, forceConnect: true);
        Play(() => request.IsCompleted && IsInRoom);
    }) / 1000;

    protected double[] Play(double seconds)
    {
        // Stay below a minute here, or the time limit in the other Play throws first.
        var end = watch.Elapsed + TimeSpan.FromSeconds(seconds);
        return Play(() => watch.Elapsed > end);
    }

    /// <returns>The milliseconds of each frame.</returns>
    protected double[] Play(Func<bool> isOver)
    {
        frames.Clear();
        var tooLate = watch.Elapsed + TimeSpan.FromMinutes(1);
        while (!isOver())
        {
            frames.Add(watch.Elapsed < tooLate ? Stopwatches.Time(Step) : throw new TimeoutException("The game does not get on."));
            // Waits out the rest of a 16.7 ms frame, or less if work arrives: after 5 ms that is
            // 11.7 ms, after 20 ms nothing.
            App.Loop.WaitForWork(TimeSpan.FromMilliseconds(Math.Max(0, 1000.0 / 60 - frames[^1])));
        }

        // A copy, because the next Play clears the list.
        return [.. frames];
    }

    /// <returns>How busy the program keeps a core while nobody touches it, in percent.</returns>
    protected double ShareOfCore()
    {
        const double Seconds = 5;

        // By then all has been loaded, and compiled.
        Play(seconds: 10);
        var before = Environment.CpuUsage.TotalTime;
        Play(Seconds);
        // Counts processor time of the whole process: 1 second within 5 gives 20 percent, and
        // several busy threads can exceed 100.
        return (Environment.CpuUsage.TotalTime - before).TotalSeconds / Seconds * 100;
    }

    /// <returns>The milliseconds of a frame while the player drags the view to and fro.</returns>
    protected double Pan()
    {
        var middle = App.Screen.Size / 2;
        App.Input.FeedMouse(middle);
        App.Input.FeedButton(0, down: true);
        var time = Stopwatches.Compare(300, () =>
        {
            Step();
            // The pointer moves after the step, so the next step sees it. It swings up to 150
            // pixels to either side of the middle.
            App.Input.FeedMouse(middle + new Vector2(150f * MathF.Sin((float)App.Clock.Time), 0f));
        })[0];
        App.Input.FeedButton(0, down: false);
        return time;
    }

    protected void Step()
    {
        var passed = watch.Elapsed - last;
        // Adds exactly what was measured, so no time is lost between steps. The first step also
        // gets the time since this object was created.
        last += passed;
        App.Loop.Step(passed.TotalSeconds);
    }

    private sealed class ExceptionsOnly(ILogHandler next) : ILogHandler
    {
        public void Write(LogLevel level, string message, Exception? exception)
        {
            // Judges by level alone: an error without an exception passes, and an exception logged
            // at a lower level is dropped.
            if (level >= LogLevel.Error)
                next.Write(level, message, exception);
        }
    }
}
