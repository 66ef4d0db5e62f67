/*
 * Runs the same crowd through the engine and through BareFigures on one surface, first in memory
 * and then through OpenGL. Compare times both in turn and prints their ratio, then takes one
 * picture from each to show that they drew the same thing.
 */
using Engine;
using Engine.Drawing;
using SkiaSharp;

namespace Benchmarks;

/// <summary>A frame of 24 moving figures of 45 pieces each, with names and a screen, beside the same picture drawn with bare Skia calls.</summary>
internal static class FrameBenchmark
{
    private const double Wanted = 1.5;

    public static void Run()
    {
        using (var memory = new MemorySurface())
            Compare("in memory", 40, () => memory, () => memory.Snapshot()!);

        // Set by the lambda inside Compare and read by the snapshot lambda, which is called only
        // once a surface exists. It stays null where OpenGL can't be had, hence the conditional
        // Dispose.
        HeadlessOpenGl? openGl = null;
        Compare("through OpenGL", 300, () => openGl = HeadlessOpenGl.TryCreate(), () => openGl!.Snapshot());
        openGl?.Dispose();
    }

    private static void Compare(string name, int rounds, Func<IFrameSurface?> createSurface, Func<SKImage> snapshot)
    {
        using var runtime = new Runtime();
        var scene = new FigureScene();
        if (createSurface() is not { } surface)
        {
            Console.WriteLine($"frame {name}: not on this machine");
            return;
        }

        runtime.Stage.Surface = surface;
        var bare = new BareFigures(scene.Atlases);
        var times = Stopwatches.Compare(
            rounds,
            () => runtime.Loop.Step(1.0 / 60.0),
            () =>
            {
                // Uses the clock as the last step left it, so the bare side draws the same moment
                // as the engine.
                bare.Draw(surface.Begin()!, runtime.Clock.Time);
                surface.End();
            });

        var difference = Difference(snapshot, () => runtime.Loop.Step(1.0 / 60.0), () =>
        {
            bare.Draw(surface.Begin()!, runtime.Clock.Time);
            surface.End();
        });
        var ratio = times[0] / times[1];
        Console.WriteLine(
            $"frame {name}: {times[0]:0.00} ms, bare calls {times[1]:0.00} ms, ratio {ratio:0.00} {Target.AtMost(Wanted, ratio)}, " +
            $"pictures differ by {difference:0.000} of 255");
    }

    /// <summary>The mean difference of a channel, which shows that both sides draw the same.</summary>
    private static double Difference(Func<SKImage> snapshot, Action first, Action second)
    {
        // The order matters: this step advances the clock, and the second picture is then drawn at
        // that time.
        first();
        using var firstPicture = snapshot();
        var a = new Texture(firstPicture).GetRawData();
        second();
        using var secondPicture = snapshot();
        var b = new Texture(secondPicture).GetRawData();
        // Pairs the raw bytes of both pictures: 200 against 197 adds 3 to the mean.
        return a.Zip(b, (x, y) => (double)Math.Abs(x - y)).Average();
    }
}
