/*
 * Runs the FrameDriver on a real clock and counts the finished pictures through CountingSurface.
 * One test floods the loop with short tasks at a low frame rate, the other pauses the program and
 * brings it back.
 */
using System.Diagnostics;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Desktop.Tests;

public sealed class FrameDriverTests
{
    private const int Answers = 200;

    [Fact]
    public void Work_of_other_threads_does_not_wait_for_the_next_picture()
    {
        using var runtime = new Runtime();
        using var surface = new CountingSurface();
        runtime.Stage.Surface = surface;
        // At one picture a second, 200 answers that each waited for a picture would take minutes.
        runtime.Screen.TargetFrameRate = 1;
        var watch = Stopwatch.StartNew();

        var work = Work();
        new FrameDriver(runtime, () => 60f).Run(runtime.Stage.MarkChanged, () => work.IsCompleted);

        // The bound grows with the time taken: a run of 0.4 seconds may draw one or two pictures.
        // The next check keeps a slow run from passing with 100 or more.
        Assert.InRange(surface.Pictures, 1, 2 + (int)watch.Elapsed.TotalSeconds);
        Assert.True(surface.Pictures < Answers / 2, $"{Answers} answers took {surface.Pictures} pictures.");

        static async Task Work()
        {
            for (var i = 0; i < Answers; i++)
                await Task.Run(static () => { });
        }
    }

    [Fact]
    public void A_minimised_program_takes_few_steps_and_is_drawn_at_once_when_it_is_back()
    {
        using var runtime = new Runtime();
        using var surface = new CountingSurface();
        runtime.Stage.Surface = surface;
        runtime.Lifecycle.SetPaused(true);
        var watch = Stopwatch.StartNew();
        var (frames, pictures) = (0, 0);

        // The first delegate resumes the program after a second and notes the counts. The second
        // ends the run one step later; without "frames > 0" it would end before the pause was
        // over.
        new FrameDriver(runtime, () => 60f).Run(
            () =>
            {
                if (!runtime.Lifecycle.IsPaused || watch.Elapsed < TimeSpan.FromSeconds(1))
                    return;

                (frames, pictures) = (runtime.Clock.Frame, surface.Pictures);
                runtime.Lifecycle.SetPaused(false);
            },
            () => runtime.Clock.Frame > frames && frames > 0);

        // No picture while paused, and exactly one after the return.
        Assert.Equal((0, 1), (pictures, surface.Pictures));
        Assert.InRange(frames, 2, 6);
    }

    private sealed class CountingSurface : IFrameSurface, IDisposable
    {
        private readonly MemorySurface memory = new();

        public int Pictures { get; private set; }

        public SKCanvas? Begin() => memory.Begin();

        public void End() => Pictures++;

        public void Dispose() => memory.Dispose();
    }
}
