using Engine;
using Engine.Drawing;
using Gallery.Offline;
using Zephra.Core;
using Zephra.UI;

namespace Benchmarks;

/// <summary>A frame in which all widgets rest.</summary>
internal static class WidgetBenchmark
{
    private const int Frames = 300;

    public static void Run()
    {
        using var runtime = new Runtime();
        using var surface = new MemorySurface();
        runtime.Screen.Resize(1280, 720);
        runtime.Stage.Surface = surface;
        OfflineFramework.Start();

        // Spinners never rest, so they are put to sleep.
        var screen = Managers.UIManager.OpenByResourceId<UILoadable>(null, "widgets", "Front", fadeInOnShow: false);
        foreach (var spinner in screen.SceneObject.GetAllInChildren<Zephra.UI.SpinnerUI>())
            spinner.Visible = false;
        for (var i = 0; i < 30; i++)
            runtime.Loop.Step(1.0 / 60.0);

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
            runtime.Loop.Step(1.0 / 60.0);
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Frames;
        Console.WriteLine($"widgets: a frame in which they rest takes {bytes:0.0} bytes {Target.Zero(bytes)}");
    }
}
