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
        using (var memory = new MemorySurface())
            Run(name + " in memory", () => memory);

        HeadlessOpenGl? openGl = null;
        Run(name + " through OpenGL", () => openGl = HeadlessOpenGl.TryCreate());
        openGl?.Dispose();

        void Run(string title, Func<IFrameSurface?> createSurface)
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
}
