using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.CompilerServices;
using Engine;
using Engine.Drawing;
using Engine.Storage;
using Engine.Testing;
using SkiaSharp;
using Vyx2;
using Vyx2.Hud;
using Vyx2.Rooms;
using Zephra.Core;

namespace Plays;

/// <summary>The whole program without a window, on a thread of its own. There is one in each <see cref="Machine"/>.</summary>
internal static class Game
{
    private static readonly TimeSpan Frame = TimeSpan.FromSeconds(1.0 / 60);

    /// <summary>While a player only looks, so that more is left of the processor for the others.</summary>
    private static readonly TimeSpan FrameAtRest = 2 * Frame;

    /// <summary>On a machine that has too much to do, his time slows down instead of running out.</summary>
    private static readonly TimeSpan LongestFrame = 3 * Frame;

    /// <summary>Runs until the errands are completed; each is done between two frames.</summary>
    /// <param name="pace">How often as fast as in life time may pass in the game, as far as the machine keeps up.</param>
    /// <param name="clock">Holds the seconds that have passed for the player.</param>
    public static void Run(
        string folder, string backend, bool isGreeted, bool isDeveloper, int width, int height, double pace, StrongBox<double> clock,
        BlockingCollection<Action> errands, Action<bool, string> report)
    {
        while (RunOnce(folder, backend, isGreeted, isDeveloper, width, height, pace, clock, errands, report))
        {
            // The player wants to begin anew.
        }
    }

    public static void SavePicture(string path)
    {
        using var surface = new MemorySurface();
        App.Stage.Draw(surface.Begin()!, App.Screen.Width, App.Screen.Height);
        surface.End();
        using var picture = surface.Snapshot()!;
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, png.ToArray());
    }

    /// <summary>Says whether the program has asked to be started again.</summary>
    private static bool RunOnce(
        string folder, string backend, bool isGreeted, bool isDeveloper, int width, int height, double pace, StrongBox<double> clock,
        BlockingCollection<Action> errands, Action<bool, string> report)
    {
        using var runtime = new Runtime(new RuntimeOptions
        {
            Time = Wristwatch.Instance,
            DataFolder = Path.Combine(folder, "data"),
            CacheFolder = Path.Combine(folder, "cache"),
            Secrets = new Safe(Path.Combine(folder, "secrets")),
        }.WithGameNames());
        Log.Handler = new Reports(report);
        PictureMemory.IsShared = true;
        LogItLogger.TellsDeveloper = true;
        BackendAddress.Value = backend;
        (UnaskedPopups.AreWanted, UnaskedPopups.Pause, UnaskedPopups.Leisure) = (isGreeted, 0, 0);
        DeveloperTools.AreOn = isDeveloper;
        App.Screen.Resize(width, height);
        App.Scenes.Load(GameConfig.Instance.BootstrapSceneName);

        var platform = (HeadlessPlatform)App.Platform;

        // Plays are looked at once, at their end; what random players meet is gone by then.
        var witness = new Witness(isPatient: pace <= Town.UsualPace);
        var last = Stopwatch.GetTimestamp();
        while (!errands.IsCompleted && platform is { HasQuit: false, HasAskedToRestart: false })
        {
            if (errands.TryTake(out var errand))
                errand();

            var passed = Stopwatch.GetElapsedTime(last);
            passed = passed < LongestFrame ? passed : LongestFrame;
            last = Stopwatch.GetTimestamp();
            var step = Math.Min(passed.TotalSeconds * pace, LongestFrame.TotalSeconds);
            clock.Value += step;
            App.Loop.Step(step);
            witness.Look();

            var frame = (errands.Count > 0 ? Frame : FrameAtRest) / pace;
            if (frame - Stopwatch.GetElapsedTime(last) is { Ticks: > 0 } rest)
                App.Loop.WaitForWork(rest);
        }

        return platform.HasAskedToRestart;
    }

    /// <summary>The clock of his machine. It goes on while the machine sleeps.</summary>
    public sealed class Wristwatch : TimeProvider
    {
        public static readonly Wristwatch Instance = new();

        private TimeSpan slept;

        public void Sleep(TimeSpan time) => slept += time;

        public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + slept;
    }

    private sealed class Reports(Action<bool, string> report) : ILogHandler
    {
        public void Write(LogLevel level, string message, Exception? exception) =>
            report(level >= LogLevel.Error, $"{level}: {message}{(exception is null ? "" : "\n" + exception)}");
    }

    private sealed class Safe(string folder) : ISecretStore
    {
        public Task<string?> Get(string key) => Task.FromResult(File.Exists(FileOf(key)) ? File.ReadAllText(FileOf(key)) : null);

        public Task Set(string key, string secret)
        {
            File.WriteAllText(FileOf(key), secret);
            return Task.CompletedTask;
        }

        public Task Delete(string key)
        {
            File.Delete(FileOf(key));
            return Task.CompletedTask;
        }

        private string FileOf(string key) => Path.Combine(Directory.CreateDirectory(folder).FullName, Uri.EscapeDataString(key));
    }
}
