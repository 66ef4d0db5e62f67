/*
 * Measures how long it takes to open, redraw and close a screen of 200 elements. Open registers a
 * generated layout as a text asset under a key, then opens the screen by that key, so reading the
 * layout is part of the opening. The three pieces run in turns and depend on their order: the
 * screen opened by the first is redrawn by the second and closed by the third. Every piece
 * includes one step of the loop.
 */
using Engine;
using Gallery.Offline;
using Vyx2;
using Zephra.Core;
using Zephra.UI;

namespace Benchmarks;

/// <summary>Opening a screen of 200 elements from its layout file, with styles and texts, in one frame.</summary>
internal static class ScreenBenchmark
{
    private const double Wanted = 1000.0 / 60.0;
    /// <summary>
    /// The number of panels; with three children each that makes 50 * 4 = 200 elements. They stand
    /// in five columns and ten rows around the middle: panel 7 is in column 2 and row 1, at x = (2
    /// - 2) * 240 = 0 and y = (1 - 4.5) * 80 = -280.
    /// </summary>
    private const int Rows = 50;
    private const string Key = "benchmark";

    public static void Run() => Surfaces.ForEach("screens", new RuntimeOptions().WithGameNames(), Open);

    private static void Open(Runtime runtime, string title)
    {
        OfflineFramework.Start();
        ((ContentFolderAssets)Managers.AssetManager).Add(Key, new TextAsset(JsonText.Write(Layout()), Key));

        UILoadable? screen = null;
        var times = Stopwatches.Compare(
            100,
            () =>
            {
                screen = Managers.UIManager.OpenByResourceId<UILoadable>(Key, Key, "Front");
                Step();
            },
            () =>
            {
                // Nothing has changed since the screen was opened, so the stage is told that it
                // has; otherwise the step might have nothing to draw.
                runtime.Stage.MarkChanged();
                Step();
            },
            () =>
            {
                // Closing in every round keeps the screens from piling up and making later rounds
                // slower.
                screen!.Close();
                Step();
            });
        Console.WriteLine(
            $"{title}: {Rows * 4} elements open in {times[0]:0.00} ms {Target.AtMost(Wanted, times[0])}, " +
            $"drawing them again takes {times[1]:0.00} ms, closing {times[2]:0.00} ms");

        void Step() => runtime.Loop.Step(1.0 / 60.0);
    }

    /// <summary>Panels with a picture and two texts, in five columns.</summary>
    private static Dictionary<string, object?> Layout() => new()
    {
        ["children"] = Enumerable.Range(0, Rows).Select(i => Element(
            "image", $"panel {i}", "panel_quiet", (i % 5 - 2) * 240, (i / 5 - 4.5) * 80, 230, 74,
            Element("image", $"icon {i}", "circle", -84, 0, 48, 48),
            Element("image", $"name {i}", "circle", 24, 14, 150, 30),
            Element("image", $"price {i}", "circle", 24, -16, 150, 24))).ToList(),
    };

    /// <summary>
    /// The name serves as the id and as the text key too, so it has to differ from element to
    /// element. One without children gets an empty list.
    /// </summary>
    private static Dictionary<string, object?> Element(
        string type, string name, string style, double x, double y, double width, double height, params Dictionary<string, object?>[] children) => new()
    {
        ["type"] = type, ["instance-id"] = name, ["name"] = name, ["style"] = style, ["localize-key"] = name,
        ["position-x"] = x, ["position-y"] = y, ["width"] = width, ["height"] = height, ["children"] = children,
    };
}
