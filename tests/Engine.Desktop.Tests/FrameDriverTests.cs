using System.Diagnostics;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Desktop.Tests;

public sealed class FrameDriverTests
{
    [Fact]
    public void Work_of_other_threads_does_not_wait_for_the_next_picture()
    {
        using var runtime = new Runtime();
        using var surface = new CountingSurface();
        runtime.Stage.Surface = surface;
        runtime.Screen.TargetFrameRate = 15;
        var watch = Stopwatch.StartNew();

        var work = Work();
        new FrameDriver(runtime, () => 60f).Run(runtime.Stage.MarkChanged, () => work.IsCompleted);

        // 200 answers at one a picture would take 13 seconds.
        Assert.True(watch.Elapsed < TimeSpan.FromSeconds(5), $"It took {watch.Elapsed}.");
        Assert.InRange(surface.Pictures, 1, 2 + (int)(watch.Elapsed.TotalSeconds * 15));

        static async Task Work()
        {
            for (var i = 0; i < 200; i++)
                await Task.Run(static () => { });
        }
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
