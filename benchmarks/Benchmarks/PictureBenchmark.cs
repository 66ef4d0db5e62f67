using System.Diagnostics;
using Engine;
using Engine.Drawing;
using Zephra.Assets;

namespace Benchmarks;

/// <summary>Two hundred pictures out of the cache of this machine: what their loading adds to the frames.</summary>
internal static class PictureBenchmark
{
    private const int Pictures = 200;
    private const int Side = 256;
    private const int WarmUps = 10;
    private const int Rounds = 21;
    private const double WantedMilliseconds = 4.0;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("pictures-").FullName;
        try
        {
            // The first round fills the cache.
            var longest = Enumerable.Range(0, WarmUps + Rounds).Select(_ => LoadAll(folder)).Skip(WarmUps).Order().ElementAt(Rounds / 2);
            Console.WriteLine(
                $"pictures: {Pictures} of {Side} pixels from the cache hold up a frame for {longest.Frame:0.00} ms " +
                $"(at most {WantedMilliseconds}: {(longest.Frame <= WantedMilliseconds ? "reached" : "MISSED")}), all are there after {longest.All:0} ms");
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static (double Frame, double All) LoadAll(string folder)
    {
        using var runtime = new Runtime(new RuntimeOptions { CacheFolder = folder });
        runtime.Loop.Step(0.01);
        var assets = new CatalogAssetManager();
        assets.InitializeAsync(new NoRepositories(), CancellationToken.None);
        var file = Paint();

        var loaders = new List<IAssetLoader<Texture>>();
        var start = Stopwatch.GetTimestamp();
        var longest = Time(() =>
        {
            for (var i = 0; i < Pictures; i++)
                loaders.Add(assets.LoadRawTexture(() => Task.FromResult<byte[]?>(file), $"picture {i}", ""));
        });
        while (loaders.Exists(loader => !loader.IsDone))
        {
            runtime.Loop.WaitForWork(TimeSpan.FromMilliseconds(16));
            longest = Math.Max(longest, Time(() => runtime.Loop.Step(1.0 / 60.0)));
        }

        var all = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        foreach (var loader in loaders)
            loader.Dispose();
        WaitForFiles(folder);
        return (longest, all);
    }

    private static double Time(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static byte[] Paint()
    {
        var picture = new Texture(Side, Side);
        picture.SetPixels([.. Enumerable.Range(0, Side * Side).Select(i => new Color(i % Side / (float)Side, i / Side / (float)Side, 0.5f))]);
        return picture.EncodePng();
    }

    private static void WaitForFiles(string folder) => SpinWait.SpinUntil(
        () => Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Count(file => new FileInfo(file).Length > 0) == Pictures * 2, TimeSpan.FromSeconds(20));

    private sealed class NoRepositories : IAssetManagerConfig
    {
        public Task InitializeAsync(CancellationToken ct) => Task.CompletedTask;
    }
}
