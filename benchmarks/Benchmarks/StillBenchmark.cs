/*
 * Compares a frame of a scene at rest with a frame of the same scene in motion, and counts the
 * bytes a resting frame allocates. Both are drawn in memory by the same step, so the ratio depends
 * little on the machine.
 */
using Engine;
using Engine.Drawing;

namespace Benchmarks;

/// <summary>A frame in which nothing moves, beside one in which everything does.</summary>
internal static class StillBenchmark
{
    private const double Wanted = 0.1;

    public static void Run()
    {
        using var runtime = new Runtime();
        using var surface = new MemorySurface();
        runtime.Stage.Surface = surface;
        var scene = new FigureScene();
        var moving = Stopwatches.Compare(20, Step)[0];

        scene.Stop();
        // Run for its 30 warm-up steps and the one round after them, not for its time: the scene
        // settles before rest is measured.
        Stopwatches.Compare(1, Step);
        var (still, bytes) = Stopwatches.Rest(Step);
        var ratio = still / moving;
        Console.WriteLine(
            $"still: {still:0.00} ms beside {moving:0.00} ms, ratio {ratio:0.000} {Target.AtMost(Wanted, ratio)}, " +
            $"{bytes} bytes a frame {Target.Zero(bytes)}");

        void Step() => runtime.Loop.Step(1.0 / 60.0);
    }
}
