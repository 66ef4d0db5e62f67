/*
 * Measures frame times, memory and allocations of the game in a plaza with 23 other avatars, on an
 * OpenGL surface or in memory. Run sets up a town whose clock starts half an hour before the new
 * year and hands Measure to the surface as its callback. Measure then tells one story in a fixed
 * order: sign in, let the others enter, pan, keep a picture, cross into January, empty the plaza
 * and rest. Every step builds on the state left by the one before, and the frame time found while
 * panning later serves as the yardstick for the resting frame.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using SkiaSharp;
using Vyx2.Rooms;

namespace Benchmarks;

/// <summary>
/// The real game in a full plaza, with name tags, bubbles and the HUD, while the player drags the view to and fro. It is the
/// last evening of the festival that takes the longest to paint.
/// </summary>
internal sealed class PlazaBenchmark : GameBenchmark
{
    private const int Others = 23;
    private const double LongestFrame = 50;

    public static void ThroughOpenGl() => Run(Surfaces.ThroughOpenGl, "plaza through OpenGL");

    public static void InMemory() => Run(Surfaces.InMemory, "plaza in memory");

    private static void Run(Action<string, RuntimeOptions, Action<Runtime, string>> surface, string title)
    {
        using var town = new Town("12-31 23:30");
        surface(title, OptionsIn(town.Data), (_, _) => new PlazaBenchmark().Measure(title, town));
    }

    private void Measure(string title, Town town)
    {
        SignIn(town.Backend, town.Player);
        var (coming, here) = town.Fill(Others);
        // The frames up to here are thrown away; the longest frame is sought from the time the
        // others come in until four seconds after the last is there.
        Play(() => coming.IsCompleted);
        var entering = Play(() => here.IsCompleted).Concat(Play(seconds: 4)).Max();
        // The task has ended by now, so this does not wait. It throws if the filling failed, and
        // no figures are printed for a plaza that is not full.
        here.GetAwaiter().GetResult();

        var (frame, bare) = PanBesideBareCalls();
        Report.AtMost(1000.0 / 60, frame, "ms", $"{title}: a frame with {App.Scenes.FindAll<RoomAvatar>().Count} avatars");
        Report.AtMost(1.5, frame / bare, "x", $"{title}: beside bare calls of {bare:0.0} ms");
        Report.AtMost(LongestFrame, entering, "ms", $"{title}: longest frame while they enter");
        Report.AtMost(600, Environment.WorkingSet / 1e6, "MB", $"{title}: memory");
        KeepPicture(title);

        // The clock jumps over midnight, so the ten seconds that follow contain the frames in
        // which the game reacts to the new date.
        town.MoveClock("01-01 00:00");
        Report.AtMost(LongestFrame, Play(seconds: 10).Max(), "ms", $"{title}: longest frame while a new month begins");

        town.Empty();
        // The player's own avatar is the one that remains. Resting before the others have gone
        // would measure their leaving.
        Play(() => App.Scenes.FindAll<RoomAvatar>().Count == 1);
        Play(seconds: 2);
        var (still, bytes) = Rest();
        Report.AtMost(0.1, still / frame, "x", $"{title}: a frame in which nothing moves, beside a moving one");
        Report.AtMost(0, bytes, "bytes", $"{title}: such a frame allocates");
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

    /// <summary>The bare calls are those of the same frame, noted down and played back.</summary>
    private (double Frame, double Bare) PanBesideBareCalls()
    {
        var (middle, surface) = (App.Screen.Size / 2, App.Stage.Surface!);
        App.Input.FeedMouse(middle);
        App.Input.FeedButton(0, down: true);
        using var recorder = new SKPictureRecorder();
        SKPicture? calls = null;
        // The order of the three pieces matters: the first moves the game on, the second records
        // that frame, the third plays the record back on the real surface. The time of recording
        // is measured too but not returned.
        var times = Stopwatches.Compare(
            300,
            () =>
            {
                Step();
                // With the button held down this drags the view up to 150 to either side of the
                // middle. It comes after the step, so the next step is the one that sees it.
                App.Input.FeedMouse(middle + new Vector2(150f * MathF.Sin((float)App.Clock.Time), 0f));
            },
            () =>
            {
                // Frees the picture of the last round before it is replaced; in the first round
                // there is none yet. The last one is freed after the comparison.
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

    /// <summary>Nothing moves while the game's clock stands still; everything else goes on as ever.</summary>
    private static (double Milliseconds, long Bytes) Rest()
    {
        // Two steps go unmeasured, so that what the last moving frame left to do is not counted as
        // rest.
        Step();
        Step();
        return Stopwatches.Rest(Step);

        static void Step() => App.Loop.Step(seconds: 0);
    }
}
