/*
 * Compares a frame of scrolling through 10,000 models with one through a few, for a list and a
 * grid, and counts the bytes allocated for each model that comes into view. Compare calls Scroll
 * for both lengths in turn, and Scroll sets up a fresh runtime for each. AddList and AddGrid put
 * the element on the screen and return a function that reads its position. BenchmarkRow.Renderings
 * is static and shared by the runs, so Scroll sets it to zero right before the pass that counts
 * bytes.
 */
using System.Diagnostics;
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Gallery.Offline;
using Zephra.Core;
using Zephra.UI;

namespace Benchmarks;

/// <summary>A list and a grid of 10,000 things that are scrolled all the time, beside short ones.</summary>
internal static class ListBenchmark
{
    private const double Wanted = 1.1;
    private const int Many = 10_000;
    private const int Rounds = 9;
    private const int Frames = 400;
    private const float Notches = 0.4f;

    public static void Run()
    {
        Compare("list", 20, AddList);

        // At its ends a grid has a line less to show, so the short one is not all ends.
        Compare("grid", 150, AddGrid);
    }

    /// <remarks>The rounds that the rest of the machine has disturbed least count.</remarks>
    /// <param name="name">What is compared.</param>
    /// <param name="few">The length of the short one.</param>
    /// <param name="add">Puts one of a length on the screen and gives the way to ask where it stands.</param>
    private static void Compare(string name, int few, Func<int, Func<float>> add)
    {
        var (shorts, longs) = (new Figures[Rounds], new Figures[Rounds]);
        // Round -1 only warms up: ten rounds run and nine are kept.
        for (var i = -1; i < Rounds; i++)
        {
            var (first, second) = (Scroll(add, few), Scroll(add, Many));
            if (i >= 0)
                (shorts[i], longs[i]) = (first, second);
        }

        // The two minima may stem from different rounds. A long one of 1.05 ms against a short one
        // of 1.00 ms gives a ratio of 1.05, within the wanted 1.1.
        var (shortTime, longTime) = (shorts.Min(figures => figures.Milliseconds), longs.Min(figures => figures.Milliseconds));
        var bytes = longs.Min(figures => figures.BytesPerModel);
        var ratio = longTime / shortTime;
        // Bytes are rounded down before they are judged, so 0.9 for a model passes as zero and 1.2
        // does not.
        Console.WriteLine(
            $"lists: a frame takes {longTime:0.000} ms with a {name} of {Many} and {shortTime:0.000} ms with one of {few}, ratio {ratio:0.00} {Target.AtMost(Wanted, ratio)}, " +
            $"{bytes:0} bytes for each model that comes into view {Target.Zero(Math.Floor(bytes))}");
    }

    private static Figures Scroll(Func<int, Func<float>> add, int count)
    {
        using var runtime = new Runtime();
        using var surface = new MemorySurface();
        runtime.Screen.Resize(540, 960);
        runtime.Stage.Surface = surface;
        OfflineFramework.Start();
        var position = add(count);
        // Ten untimed frames come first, so that the first layout is not taken for scrolling.
        for (var i = 0; i < 10; i++)
            runtime.Loop.Step(1.0 / 60.0);

        var times = new double[Frames];
        var way = -Notches;
        // The wheel acts where the mouse is, so it is put in the middle of the screen, over the
        // list.
        runtime.Input.FeedMouse(runtime.Screen.Size / 2f);
        // Both passes write to the same array, so the second replaces the times of the first,
        // which serves as a warm-up.
        Turn();
        Turn();
        // The entry at index 200 of 400 sorted times, the upper of the two middle ones, so a few
        // slow frames hardly matter.
        var milliseconds = times.Order().ElementAt(Frames / 2);

        // What the painting allocates is not the list's.
        runtime.Stage.Surface = null;
        BenchmarkRow.Renderings = 0;
        // Counts what this thread allocates, and no other.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Turn();
        var bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        return new Figures(milliseconds, (double)bytes / BenchmarkRow.Renderings);

        void Turn()
        {
            for (var i = 0; i < Frames; i++)
            {
                var stood = position();
                var start = Stopwatch.GetTimestamp();
                runtime.Input.FeedWheel(new Vector2(0f, way));
                runtime.Loop.Step(1.0 / 60.0);
                times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                // A position that has not changed means that an end is reached, so the scrolling
                // turns round. Both readings lie outside the timed span.
                if (position() == stood)
                    way = -way;
            }
        }
    }

    private static Func<float> AddList(int count)
    {
        var ui = UIBaseElementsMap.Create<ItemListUI>(Managers.UIManager.GetLayer("Front"));
        ui.RectTransform.Stretch();
        ui.SetPropertiesFromData(new Dictionary<string, object?> { [ItemListUI.DimensionsXKey] = 1L, [ItemListUI.RendererNameKey] = nameof(BenchmarkRow) });
        var list = ui.GetItemList()!;
        list.SetItemModels(Models(count), rebuild: true);
        return list.GetGlobalPosition;
    }

    private static Func<float> AddGrid(int count)
    {
        // With three columns the short grid's 150 models make 50 lines.
        var data = new Dictionary<string, object?> { [ItemGridUI.DIMENSIONS_X_KEY] = 3L };
        var grid = (ItemGridUI)UIBaseElementsMap.Create(ItemGridUI.TYPE_NAME, data, Managers.UIManager.GetLayer("Front"))!;
        grid.SetPropertiesFromData(data);
        grid.Initialize(new SimpleRendererModelProvider(Models(count)), new SimpleRendererTypeProvider(typeof(BenchmarkRow)));
        var content = grid.Get<ScrollView>()!.Content!;
        return () => content.AnchoredPosition.Y;
    }

    private static IEnumerable<object> Models(int count) => Enumerable.Range(0, count).Select(i => (object)i);

    private readonly record struct Figures(double Milliseconds, double BytesPerModel);
}
