using Engine;
using Engine.Drawing;
using Gallery.Offline;
using Zephra.Core;
using Zephra.UI;

namespace Benchmarks;

/// <summary>Opening a screen of 200 elements from its layout, and a frame in which all widgets rest.</summary>
internal static class WidgetBenchmark
{
    private const double Wanted = 1000.0 / 60.0;
    private const int Elements = 200;
    private const int Frames = 300;

    private static readonly string[] Parts =
    [
        """ "type": "image", "style": "panel_quiet" """,
        """ "type": "text", "style": "text_plain", "localize-key": "OK", "inline-best-fit": false """,
        """ "type": "button", "style": "button", "localize-key": "CANCEL" """,
        """ "type": "image-dynamic", "asset-key": "icons/icon_star" """,
    ];

    public static void Run()
    {
        using var runtime = new Runtime();
        using var surface = new MemorySurface();
        runtime.Screen.Resize(1280, 720);
        runtime.Stage.Surface = surface;
        OfflineFramework.Start();
        Open(runtime);
        Rest(runtime);
    }

    private static void Open(Runtime runtime)
    {
        var layout = JsonText.ReadObject($"{{ \"id\": \"screen\", \"children\": [{string.Join(',', Enumerable.Range(0, Elements).Select(Element))}] }}");
        UILoadable? screen = null;
        var times = Stopwatches.Compare(
            60,
            () =>
            {
                screen = Managers.UIManager.OpenByResourceId<BuiltScreen>("screen", null, "Front", parameters: layout, fadeInOnShow: false);
                runtime.Loop.Step(1.0 / 60.0, draw: false);
            },
            () => runtime.Loop.Step(1.0 / 60.0),
            () =>
            {
                screen!.Close();
                runtime.Loop.Step(1.0 / 60.0);
            });
        var time = times[0] + times[1];
        Console.WriteLine(
            $"widgets: a screen of {Elements} elements opens in {time:0.00} ms (at most {Wanted:0.0}: {(time <= Wanted ? "reached" : "MISSED")}), " +
            $"of which {times[0]:0.00} ms go before it is drawn");
    }

    private static string Element(int i) =>
        $"{{ {Parts[i % Parts.Length]}, \"instance-id\": \"{i}\", \"position-x\": {i % 20 * 50 - 475}, \"position-y\": {i / 20 * 90 - 405}, \"width\": 48, \"height\": 80 }}";

    /// <summary>Spinners never rest, so they are put to sleep.</summary>
    private static void Rest(Runtime runtime)
    {
        var screen = Managers.UIManager.OpenByResourceId<UILoadable>(null, "widgets", "Front", fadeInOnShow: false);
        foreach (var spinner in screen.SceneObject.GetAllInChildren<Zephra.Widgets.SpinnerUI>())
            spinner.Visible = false;
        for (var i = 0; i < 30; i++)
            runtime.Loop.Step(1.0 / 60.0);

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
            runtime.Loop.Step(1.0 / 60.0);
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Frames;
        Console.WriteLine($"widgets: a frame in which they rest takes {bytes:0.0} bytes (0: {(bytes == 0 ? "reached" : "MISSED")})");
    }

    /// <summary>Takes its layout from its opener in place of a file.</summary>
    private sealed class BuiltScreen : UILoadable
    {
        protected override void SetupComponents()
        {
            base.SetupComponents();
            foreach (var child in Parameters!.GetList("children")!.Cast<Dictionary<string, object?>>())
                UIBaseElementsMap.Create(child.GetString("type"), child, Transform)!.SetPropertiesFromData(child);
        }
    }
}
