using System.Diagnostics;
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Text;
using Engine.UI;
using Gallery.Offline;
using Zephra.Core;
using Zephra.Lists;
using Zephra.UI;

namespace Benchmarks;

/// <summary>A list of 10,000 rows that scrolls all the time, beside one of 20.</summary>
internal static class ListBenchmark
{
    private const double Wanted = 1.1;
    private const int Rounds = 9;
    private const int Frames = 400;
    private const float Notches = 0.4f;

    public static void Run()
    {
        var (few, many) = (new Figures[Rounds], new Figures[Rounds]);
        for (var i = -1; i < Rounds; i++)
        {
            var (first, second) = (Scroll(20), Scroll(10_000));
            if (i >= 0)
                (few[i], many[i]) = (first, second);
        }

        var (fewTime, manyTime) = (Median(few, figures => figures.Milliseconds), Median(many, figures => figures.Milliseconds));
        var bytes = Median(many, figures => figures.BytesPerRow);
        var ratio = manyTime / fewTime;
        Console.WriteLine(
            $"lists: a frame takes {manyTime:0.000} ms with 10,000 rows and {fewTime:0.000} ms with 20, ratio {ratio:0.00} (at most {Wanted}: {(ratio <= Wanted ? "reached" : "MISSED")}), " +
            $"{bytes:0} bytes for each row that comes into view (0: {(bytes < 1 ? "reached" : "MISSED")})");

        static double Median(Figures[] rounds, Func<Figures, double> value) => rounds.Select(value).Order().ElementAt(Rounds / 2);
    }

    private static Figures Scroll(int count)
    {
        using var runtime = new Runtime();
        using var surface = new MemorySurface();
        runtime.Screen.Resize(540, 960);
        runtime.Stage.Surface = surface;
        OfflineFramework.Start();
        var ui = UIBaseElementsMap.Create<ItemListUI>(Managers.UIManager.GetLayer("Front"));
        ui.RectTransform.Stretch();
        ui.SetPropertiesFromData(new Dictionary<string, object?> { [ItemListUI.DimensionsXKey] = 1L, [ItemListUI.RendererNameKey] = nameof(BenchmarkRow) });
        var list = ui.GetItemList()!;
        list.SetItemModels(Enumerable.Range(0, count).Select(i => (object)i), rebuild: true);
        runtime.Loop.Step(1.0 / 60.0);

        var scroller = runtime.Scenes.Find<ScrollRectZephra>()!;
        var times = new double[Frames];
        var way = -Notches;
        runtime.Input.FeedMouse(runtime.Screen.Size / 2f);
        Turn();
        BenchmarkRow.Renderings = 0;
        var before = GC.GetAllocatedBytesForCurrentThread();
        Turn();
        var bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        return new Figures(times.Order().ElementAt(Frames / 2), (double)bytes / BenchmarkRow.Renderings);

        void Turn()
        {
            for (var i = 0; i < Frames; i++)
            {
                if (scroller.GlobalScrollPosition >= scroller.EndScrollPosition)
                    way = Notches;
                else if (scroller.GlobalScrollPosition <= 0f)
                    way = -Notches;
                var start = Stopwatch.GetTimestamp();
                runtime.Input.FeedWheel(new Vector2(0f, way));
                runtime.Loop.Step(1.0 / 60.0);
                times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
        }
    }

    private readonly record struct Figures(double Milliseconds, double BytesPerRow);
}

/// <summary>A coloured panel with a text on it.</summary>
internal sealed class BenchmarkRow : ItemListRendererBase
{
    private readonly Color[] colors = [Color.White, Color.Red, Color.Green];
    private Image panel = null!;

    public static int Renderings { get; set; }

    public override string GetResourceId() => "";

    public override void RenderModel()
    {
        Renderings++;
        panel.Color = colors[(int)Model! % colors.Length];
    }

    public override Vector2 CalculateSpace(bool isVertical, RectTransform rect) => new(rect.Width, 120f);

    protected override void OnAwake()
    {
        base.OnAwake();
        Id = nameof(BenchmarkRow);
    }

    protected override void SetupComponents()
    {
        panel = SceneObject.AddComponent<Image>();
        new SceneObject("text", Transform, rect: true).AddComponent<TextGraphic>().Text = "A row of the list";
    }
}
