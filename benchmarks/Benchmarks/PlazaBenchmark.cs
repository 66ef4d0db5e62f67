using System.Numerics;
using Crowd;
using Engine;
using Engine.Drawing;
using LocalBackend;
using SkiaSharp;
using Vyx2.Rooms;

namespace Benchmarks;

/// <summary>The real game in a full plaza, with name tags, bubbles and the HUD, while the player drags the view to and fro.</summary>
internal sealed class PlazaBenchmark : GameBenchmark
{
    private const int Others = 23;
    private const string NextRoom = "basic_beach";

    public static void Run()
    {
        var data = Directory.CreateTempSubdirectory("plaza-").FullName;
        var backend = Aside(() => LocalBackendServer.StartAsync(new LocalBackendOptions { DataFolder = Path.Combine(data, "backend") }));
        var player = Aside(() => Resident.SignUp(backend.Address, Others));
        Surfaces.ForEach("plaza", OptionsIn(data), (_, title) => new PlazaBenchmark().Measure(title, backend.Address, player));
        Task.Run(() => backend.DisposeAsync().AsTask()).Wait();

        Console.WriteLine(Enumerable.Range(0, 3).Select(_ => StartBenchmark.Start(data)).Order().ElementAt(1) is { } seconds
            ? $"plaza: a returning player stands in his room {seconds:0.00} s after the start {Target.AtMost(4, seconds)}"
            : "plaza: the program does not get ready on this machine");
        Directory.Delete(data, recursive: true);
    }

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
}
