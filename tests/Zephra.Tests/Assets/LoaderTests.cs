/*
 * Tests how loaders, groups and the sprite mapping behave, with assets held in memory. The slow
 * manager keeps its answers back until Deliver is called, so a test decides what happens before a
 * load ends. Code that awaits a loader goes on only when frames run, hence RunFrames after
 * Deliver.
 */
using System.Runtime.CompilerServices;
using Engine.Drawing;
using Zephra.Assets;

namespace Zephra.Tests;

public sealed class LoaderTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly RecordingLog log = RecordingLog.Install();
    private readonly AssetsInMemory slow = new() { IsSlow = true, Assets = { ["a"] = "A", ["b"] = "B" } };

    private IAssetManager Slow => slow;

    public void Dispose() => runtime.Dispose();

    /// <summary>
    /// Completed comes once, after the last load, with the message of the one that failed. A load
    /// added afterwards does not reopen the group, and Clear releases that load too while the
    /// status stays Failed.
    /// </summary>
    [Fact]
    public void A_group_ends_with_its_last_load_and_stays_failed()
    {
        var group = new AssetLoaderGroup();
        var ends = new List<string>();
        group.Add(Slow.LoadAssetAsync<string>("missing"));
        group.Add(Slow.LoadAssetAsync<string>("a"));
        group.Completed += ended => ends.Add($"{ended.Status}: {ended.ErrorMessage}");
        Assert.Empty(ends);

        slow.Deliver();
        Assert.Equal(["Failed: There is no missing."], ends);

        group.Add(Slow.LoadAssetAsync<string>("b"));
        Assert.True(group.IsDone);
        group.Clear();
        Assert.Equal((0, AssetLoaderStatus.Failed), (group.Count, group.Status));
        Assert.Empty(slow.InUse);
    }

    [Fact]
    public void Who_waits_goes_on_with_the_result_and_who_comes_late_is_called_at_once()
    {
        RunFrames();
        string? awaited = null;
        var loader = Slow.LoadAssetAsync<string>("a");
        var disposed = Slow.LoadAssetAsync<string>("b");
        disposed.Completed += _ => Assert.Fail("A disposed loader never completes.");
        // Runs as far as its await and returns, so the waiting begins before the delivery.
        _ = Wait();
        disposed.Dispose();

        slow.Deliver();
        RunFrames();

        Assert.Equal("A", awaited);
        var calls = 0;
        // The result is already there, so each handler runs while it is being added, through the
        // typed event and the untyped one alike: two calls.
        loader.Completed += _ => calls++;
        ((IAssetLoader)loader).Completed += _ => calls++;
        Assert.Equal(2, calls);

        async Task Wait() => awaited = await loader;
    }

    /// <summary>
    /// The result arrives after the cancellation but before the waiting code has run again, and the
    /// cancellation must still win.
    /// </summary>
    [Fact]
    public void Who_has_given_up_meanwhile_gets_no_result()
    {
        using var caller = new CancellationTokenSource();
        using var loader = Slow.LoadAssetAsync<string>("a");
        var waiting = loader.WaitAsync(caller.Token);

        caller.Cancel();
        slow.Deliver();
        RunFrames(2);

        Assert.True(waiting.IsCanceled);
    }

    [Fact]
    public void A_loader_that_nobody_disposed_is_reported()
    {
        Forget();
        GC.Collect();
        // The report comes from a finalizer, which runs on another thread, so the test waits for
        // it before it looks at the log.
        GC.WaitForPendingFinalizers();
        RunFrames();

        Assert.Equal(["CatalogAssetLoader (Owner: Screen.cs) wasn't disposed!. This will cause memory leaks!!"], log.Errors);

        // Inlined, the loader could stay referenced from the test's own frame and escape the
        // collection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static void Forget() => new CatalogAssetManager().LoadAssetAsync<string>("missing", "/game/Screen.cs");
    }

    /// <summary>
    /// Each character other than an ASCII letter, a digit, a dot, a hyphen or an underscore gives
    /// one underscore: in "Größe 1" these are ö, ß and the space.
    /// </summary>
    [Theory]
    [InlineData("snapshot_a/b:c.png", "snapshot_a_b_c.png")]
    [InlineData("Größe 1", "Gr__e_1")]
    [InlineData("a-B_0.png", "a-B_0.png")]
    public void Any_text_becomes_the_name_of_a_file(string text, string name) =>
        Assert.Equal(name, FileNameCleaner.ReplaceInvalidCharacters(text, '_'));

    /// <summary>
    /// The key "coin" leads to "icons[coin]" when a Sprite is wanted and to the picture itself when
    /// a Texture is. These assets are not slow, so the results can be read without running frames.
    /// </summary>
    [Fact]
    public async Task A_mapped_sprite_is_taken_out_of_its_atlas()
    {
        var sprite = new Sprite(BuiltInPictures.White);
        var assets = new AssetsInMemory { Assets = { ["icons[coin]"] = sprite, ["coin"] = BuiltInPictures.White } };
        assets.Assets[CatalogLabels.ATLAS_MAPPING] = FieldJson.Read<SpriteAtlasMapping>("""{ "_mappings": [{ "Key": "coin", "AtlasKey": "icons[coin]" }] }""");
        var manager = new SpriteAtlasMapAssetManager(assets);
        await manager.InitializeAsync(new NoRepositories(), CancellationToken.None);

        using var mapped = manager.LoadAssetAsync<Sprite>("coin", "");
        using var plain = manager.LoadAssetAsync<Texture>("coin", "");

        Assert.Same(sprite, mapped.Result);
        Assert.Same(BuiltInPictures.White, plain.Result);
    }

    private sealed class NoRepositories : IAssetManagerConfig
    {
        public Task InitializeAsync(CancellationToken ct) => Task.CompletedTask;
    }
}
