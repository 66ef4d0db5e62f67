using Engine;
using Engine.Drawing;

namespace Benchmarks;

/// <summary>Draws the same thing on all kinds of surface, each time in a program of its own.</summary>
internal static class Surfaces
{
    /// <param name="name">What is measured.</param>
    /// <param name="options">For the program.</param>
    /// <param name="measure">Gets the program and what its figures are headed with.</param>
    public static void ForEach(string name, RuntimeOptions options, Action<Runtime, string> measure)
    {
        InMemory(name + " in memory", options, measure);
        ThroughOpenGl(name + " through OpenGL", options, measure);
    }

    public static void InMemory(string title, RuntimeOptions options, Action<Runtime, string> measure)
    {
        using var memory = new MemorySurface();
        Run(title, options, () => memory, measure);
    }

    public static void ThroughOpenGl(string title, RuntimeOptions options, Action<Runtime, string> measure)
    {
        HeadlessOpenGl? openGl = null;
        Run(title, options, () => openGl = HeadlessOpenGl.TryCreate(), (runtime, heading) =>
        {
            Report.LacksCard = !HeadlessOpenGl.HasCard;
            measure(runtime, heading);
            Report.LacksCard = false;
        });
        openGl?.Dispose();
    }

    private static void Run(string title, RuntimeOptions options, Func<IFrameSurface?> createSurface, Action<Runtime, string> measure)
    {
        using var runtime = new Runtime(options);
        runtime.Screen.Resize(1280, 720);
        if (createSurface() is not { } surface)
        {
            Console.WriteLine($"{title}: not on this machine");
            return;
        }

        runtime.Stage.Surface = surface;
        measure(runtime, title);
    }
}
