/*
 * Loads up to 200 pictures at once from the cache on disk and reports the longest frame this
 * causes, for painted photos and for the drawings in the content folder. Run keeps one backend and
 * one cache folder for all rounds, while LoadAll starts a new runtime on that folder each time, so
 * pictures loaded in an earlier round come from the disk. RunUntil steps the loop until the
 * loaders are done and keeps the longest step. Folder and backend are removed even when a round
 * throws.
 */
using System.Diagnostics;
using Engine;
using Engine.Drawing;
using LocalBackend;
using Zephra.Assets;
using Zephra.Core;
using Zephra.Net;

namespace Benchmarks;

/// <summary>Many pictures out of the cache of this machine: how long their loading holds up a frame.</summary>
internal static class PictureBenchmark
{
    private const int Pictures = 200;
    private const int Side = 256;
    private const int WarmUps = 10;
    /// <summary>
    /// An odd number, so that one round is the true middle: index 21 / 2 = 10 has ten on either
    /// side.
    /// </summary>
    private const int Rounds = 21;
    private const double WantedMilliseconds = 4.0;

    public static void Run()
    {
        var backend = Task.Run(() => LocalBackendServer.StartAsync()).GetAwaiter().GetResult();
        var folder = Directory.CreateTempSubdirectory("pictures-").FullName;
        try
        {
            // All photos share these bytes and differ only in the name they are loaded under.
            var file = Paint();
            Report("photos", assets => Enumerable.Range(0, Pictures)
                .Select(i => assets.LoadRawTexture(() => Task.FromResult<byte[]?>(file), $"picture {i}")));

            // The order in which files are listed is not guaranteed, so sorting makes each run
            // take the same ones. A folder with fewer than 200 gives fewer, which is why the count
            // is printed.
            var art = Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "content", "art"), "*.svg", SearchOption.AllDirectories)
                .Select(path => Path.GetFileNameWithoutExtension(path)).Order(StringComparer.Ordinal).Take(Pictures).ToList();
            Report("drawings", assets => art.Select(key => assets.LoadAssetBlind<Sprite>(key, ZephraFileExtensions.PNG)));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
            Task.Run(async () => await backend.DisposeAsync()).GetAwaiter().GetResult();
        }

        void Report(string kind, Func<IAssetManager, IEnumerable<IAssetLoader>> load)
        {
            // The first round fills the cache.
            var rounds = Enumerable.Range(0, WarmUps + Rounds).Select(_ => LoadAll(folder, backend.Address, load)).Skip(WarmUps).ToList();
            // The median goes by the longest frame alone; the count and the total time are those
            // of the same round, not medians of their own.
            var (count, frame, all) = rounds.OrderBy(round => round.Frame).ElementAt(Rounds / 2);
            Console.WriteLine(
                $"pictures: {count} {kind} from the cache hold up a frame for {frame:0.00} ms " +
                $"{Target.AtMost(WantedMilliseconds, frame)}, all are there after {all:0} ms");
        }
    }

    private static (int Count, double Frame, double All) LoadAll(
        string folder, string backend, Func<IAssetManager, IEnumerable<IAssetLoader>> load)
    {
        using var runtime = new Runtime(new RuntimeOptions { CacheFolder = folder });
        runtime.Loop.Step(0.01);
        BackendAddress.Value = backend;
        var discovery = new DiscoveryDataModel(new DiscoveryService());
        DataModels.Instance.Add(discovery);
        var assets = AssetManagerFactory.CreateDefault();
        var ready = Prepare();
        // The region and the asset manager have to be ready before the clock starts, or their
        // loading would count as that of pictures.
        RunUntil(() => ready.IsCompleted);
        ready.GetAwaiter().GetResult();

        var loaders = new List<IAssetLoader>();
        var start = Stopwatch.GetTimestamp();
        // The arguments run from left to right, and must: the first starts the loaders, and with
        // an empty list the second would be over at once. Starting counts as a frame too, so 3 ms
        // for it and a longest step of 5 ms give 5.
        var longest = Math.Max(Stopwatches.Time(() => loaders.AddRange(load(assets))), RunUntil(() => loaders.TrueForAll(loader => loader.IsDone)));
        var all = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        // A failed loader is done as well, and might look fast, so it ends the benchmark.
        if (loaders.Find(loader => loader.Status != AssetLoaderStatus.Succeeded) is { } failed)
            throw new InvalidOperationException(failed.ErrorMessage);

        foreach (var loader in loaders)
            loader.Dispose();
        return (loaders.Count, longest, all);

        async Task Prepare()
        {
            await discovery.LoadRegion(DiscoveryRegion.EU);
            await assets.InitializeAsync(GameConfig.Instance.AssetManager!, CancellationToken.None);
        }
    }

    /// <summary>Runs a frame whenever something has arrived, and gives the time of the longest.</summary>
    private static double RunUntil(Func<bool> isOver)
    {
        var longest = 0.0;
        while (!isOver())
        {
            // The wait lies outside the timed step, so idling does not count. It ends after 16 ms
            // at the latest, and isOver is then asked again.
            App.Loop.WaitForWork(TimeSpan.FromMilliseconds(16));
            longest = Math.Max(longest, Stopwatches.Time(() => App.Loop.Step(1.0 / 60.0)));
        }

        return longest;
    }

    private static byte[] Paint()
    {
        var picture = new Texture(Side, Side);
        // Red grows along a row and green from row to row: i = 300 gives 44 / 256, about 0.17, and
        // 1 / 256, about 0.004. The whole-number division by Side comes before the one by the
        // float.
        picture.SetPixels([.. Enumerable.Range(0, Side * Side).Select(i => new Color(i % Side / (float)Side, i / Side / (float)Side, 0.5f))]);
        return picture.EncodePng();
    }
}
