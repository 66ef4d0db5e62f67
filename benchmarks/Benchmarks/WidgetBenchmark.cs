using Engine;
using Engine.Drawing;
using Gallery.Offline;
using Zephra.Core;
using Zephra.UI;

namespace Benchmarks;

/// <summary>A frame in which all widgets rest.</summary>
internal static class WidgetBenchmark
{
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

        // The cursor of the field that has the keyboard is drawn each time it blinks, which is not every frame.
        var (_, bytes) = Stopwatches.Rest(() => runtime.Loop.Step(1.0 / 60.0));
        Console.WriteLine($"widgets: a frame in which they rest takes {bytes} bytes {Target.Zero(bytes)}");
    }
}
