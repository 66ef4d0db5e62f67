using System.Diagnostics;
using System.Numerics;
using Crowd;
using Engine;
using Engine.Desktop.Secrets;
using Engine.Drawing;
using LocalBackend;
using SkiaSharp;
using Vyx2;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Core;

namespace Benchmarks;

/// <summary>The real game in a full plaza, with name tags, bubbles and the HUD, while the player drags the view to and fro.</summary>
internal sealed class PlazaBenchmark
{
    private const int Others = 23;
    private const string NextRoom = "basic_beach";

    private readonly Stopwatch watch = Stopwatch.StartNew();
    private readonly List<double> frames = [];
    private TimeSpan last;

    private static bool IsInRoom => CurrentMultiplayerChatRoom.Value is { IsActive: true } && !ChatRoomManager.Instance.IsJoining;

    public static void Run()
    {
        var data = Directory.CreateTempSubdirectory("plaza-").FullName;
        var backend = Aside(() => LocalBackendServer.StartAsync(new LocalBackendOptions { DataFolder = Path.Combine(data, "backend") }));
        var player = Aside(() => Resident.SignUp(backend.Address, Others));
        var options = new RuntimeOptions
        {
            Time = TimeProvider.System,
            DataFolder = data,
            CacheFolder = Path.Combine(data, "cache"),
            Secrets = MachineSecrets.Open("Vyx2", Path.Combine(data, "secrets")),
        };
        Surfaces.ForEach("plaza", options.WithGameNames(), (_, title) => new PlazaBenchmark().Measure(title, backend.Address, player));
        Task.Run(() => backend.DisposeAsync().AsTask()).Wait();

        Console.WriteLine(Enumerable.Range(0, 3).Select(_ => StartBenchmark.Start(data)).Order().ElementAt(1) is { } seconds
            ? $"plaza: a returning player stands in his room {seconds:0.00} s after the start {Target.AtMost(4, seconds)}"
            : "plaza: the program does not get ready on this machine");
        Directory.Delete(data, recursive: true);
    }

    private static T Aside<T>(Func<Task<T>> work) => Task.Run(work).GetAwaiter().GetResult();

    private void Measure(string title, string backend, Resident player)
    {
        SignIn(backend, player);
        var arriving = Task.Run(() => Gathering.Of(Others, backend));
        var longest = Play(() => arriving.IsCompleted).Concat(Play(seconds: 4)).Max();
        using var end = new CancellationTokenSource();
        var stroll = Task.Run(() => arriving.Result.Stroll(end.Token, sit: false));
        Play(seconds: 4);

        var (frame, bare) = Pan();
        if (App.Stage.Surface is MemorySurface)
            KeepPicture("plaza");
        var wanted = App.Stage.Surface is MemorySurface ? 30 : 60;
        Console.WriteLine(
            $"{title}, {App.Scenes.FindAll<RoomAvatar>().Count} avatars: {frame:0.0} ms a frame {Target.AtMost(1000.0 / wanted, frame)}, bare calls {bare:0.0} ms, " +
            $"ratio {frame / bare:0.00} {Target.AtMost(1.5, frame / bare)}; longest frame while they enter {longest:0} ms {Target.AtMost(50, longest)}; " +
            $"{Environment.WorkingSet >> 20} MB with backend and crowd");
        end.Cancel();
        Task.Run(async () => await stroll.ContinueWith(_ => arriving.Result.DisposeAsync().AsTask()).Unwrap()).Wait();

        var doors = ((string[])[NextRoom, "basic_plaza"]).Select(room => Stopwatches.Time(() => Enter(room)) / 1000).ToList();
        Console.WriteLine($"{title}: to the beach {doors[0]:0.00} s, and back {doors[1]:0.00} s {Target.AtMost(1.5, doors.Max())}");
    }

    /// <summary>Shows what was measured.</summary>
    private static void KeepPicture(string title)
    {
        using var memory = new MemorySurface();
        App.Stage.Draw(memory.Begin()!, App.Screen.Width, App.Screen.Height);
        using var picture = memory.Snapshot()!;
        using var png = picture.Encode();
        File.WriteAllBytes(Path.Combine(Directory.CreateDirectory("artifacts").FullName, title + ".png"), png.ToArray());
    }

    private void SignIn(string backend, Resident player)
    {
        Log.Handler = new ExceptionsOnly(Log.Handler);
        BackendAddress.Value = backend;
        App.Scenes.Load(GameConfig.Instance.BootstrapSceneName);
        Play(() => App.Lifecycle.IsReady);
        if (!DataModels.Get<UserSession>().IsLoggedIn())
        {
            var login = new LoginData { LoginName = player.LoginName, LoginPassword = player.Password };
            EventBus.Instance.Publish(new LoginEvent(LoginEventType.LOGIN, new LoginPayload { LoginData = login }));
        }

        Play(() => IsInRoom);
        Play(seconds: 2);
    }

    private void Enter(string room)
    {
        var request = ChatRoomManager.Instance.RequestRoom(room, CancellationToken.None, forceConnect: true);
        Play(() => request.IsCompleted && IsInRoom);
    }

    /// <summary>The bare calls are those of the same frame, noted down and played back.</summary>
    private (double Frame, double Bare) Pan()
    {
        var (middle, surface) = (App.Screen.Size / 2, App.Stage.Surface!);
        App.Input.FeedMouse(middle);
        App.Input.FeedButton(0, down: true);
        using var recorder = new SKPictureRecorder();
        SKPicture? calls = null;
        var times = Stopwatches.Compare(
            300,
            () =>
            {
                Step();
                App.Input.FeedMouse(middle + new Vector2(150f * MathF.Sin((float)App.Clock.Time), 0f));
            },
            () =>
            {
                calls?.Dispose();
                App.Stage.Draw(recorder.BeginRecording(SKRect.Create(App.Screen.Width, App.Screen.Height)), App.Screen.Width, App.Screen.Height);
                calls = recorder.EndRecording();
            },
            () =>
            {
                calls!.Playback(surface.Begin()!);
                surface.End();
            });
        calls?.Dispose();
        App.Input.FeedButton(0, down: false);
        return (times[0], times[2]);
    }

    private double[] Play(double seconds)
    {
        var end = watch.Elapsed + TimeSpan.FromSeconds(seconds);
        return Play(() => watch.Elapsed > end);
    }

    /// <returns>The milliseconds of each frame.</returns>
    private double[] Play(Func<bool> isOver)
    {
        frames.Clear();
        var tooLate = watch.Elapsed + TimeSpan.FromMinutes(1);
        while (!isOver())
        {
            frames.Add(watch.Elapsed < tooLate ? Stopwatches.Time(Step) : throw new TimeoutException("The game does not get on."));
            App.Loop.WaitForWork(TimeSpan.FromMilliseconds(Math.Max(0, 1000.0 / 60 - frames[^1])));
        }

        return [.. frames];
    }

    private void Step()
    {
        var passed = watch.Elapsed - last;
        last += passed;
        App.Loop.Step(passed.TotalSeconds);
    }

    private sealed class ExceptionsOnly(ILogHandler next) : ILogHandler
    {
        public void Write(LogLevel level, string message, Exception? exception)
        {
            if (level >= LogLevel.Error)
                next.Write(level, message, exception);
        }
    }
}
