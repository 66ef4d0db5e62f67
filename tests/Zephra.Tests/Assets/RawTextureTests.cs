/*
 * Checks LoadRawTexture of the CatalogAssetManager: shared downloads, the copy kept on disk under
 * "textures", and failures. Load hands the manager a download function that counts its calls in
 * downloads, so a count that stays the same proves that a picture came from memory or disk. The
 * copy may reach the disk after the loader is done, so tests wait for the file itself with
 * WaitUntil, which runs the app's loop until a condition holds. Initialising the manager a second
 * time makes it clear out old files.
 */
using System.Text;
using Engine.Drawing;
using Zephra.Assets;

namespace Zephra.Tests;

public sealed class RawTextureTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly CatalogAssetManager assets = new();
    private int downloads;

    public RawTextureTests() => assets.InitializeAsync(new NoRepositories(), CancellationToken.None);

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Two_who_want_a_picture_share_one_download_and_the_texture_goes_with_the_last()
    {
        var picture = Paint(32);
        var first = Load("a", picture);
        var second = Load("a", picture);
        WaitFor(first, second);
        var texture = first.Result!;
        Assert.Same(texture, second.Result);
        Assert.Equal(1, downloads);

        // Disposing one loader twice must count once. Otherwise the second call would give up the
        // share of the other loader, and the texture would be gone at the next check.
        first.Dispose();
        first.Dispose();
        RunFrames();
        Assert.True(texture.IsAlive());
        second.Dispose();
        RunFrames();
        Assert.False(texture.IsAlive());
    }

    /// <summary>
    /// A side of 30 is no multiple of four, so the picture stays at four bytes a pixel: 30 * 30 * 4
    /// = 3600. A side of 32 divides into 4x4 blocks and takes one byte a pixel: 1024.
    /// </summary>
    [Theory]
    [InlineData(30, "RGBA32", 30 * 30 * 4)]
    [InlineData(32, "Block4x4", 32 * 32)]
    public void Pictures_are_kept_as_small_as_their_size_allows(int side, string format, int length)
    {
        using var loader = Load("a", Paint(side));
        WaitFor(loader);
        var file = App.CacheFolder.PathOf("textures/a");
        // The length is checked as well, since a file exists before all of it is written.
        WaitUntil(() => File.Exists(file) && new FileInfo(file).Length == length);

        // Only the beginning is compared, which leaves the value of the checksum open.
        Assert.StartsWith($$"""{"FormatAsString":"{{format}}","Height":{{side}},"Width":{{side}},"Checksum":""", File.ReadAllText(file + ".meta"));
    }

    [Fact]
    public void A_kept_picture_that_a_power_cut_has_emptied_is_fetched_again()
    {
        Show();
        var file = App.CacheFolder.PathOf("textures/a");
        WaitUntil(() => File.Exists(file) && new FileInfo(file).Length == 32 * 32);
        // The first loader is disposed by now, so this picture comes from the disk and the count
        // stays at one.
        Show();
        Assert.Equal(1, downloads);

        // The file keeps its right length and only its content is lost, so a check of the length
        // alone would not notice.
        File.WriteAllBytes(file, new byte[32 * 32]);
        Show();
        Assert.Equal(2, downloads);
    }

    [Fact]
    public void Pictures_that_were_shown_longest_ago_make_room_for_others()
    {
        var folder = App.CacheFolder.PathOf("textures");
        Directory.CreateDirectory(folder);
        foreach (var (name, age) in new[] { ("old", 3), ("new", 1), ("newer", 0) })
        {
            // Three files of 90 MB make 270 MB. Removing the oldest leaves 180 MB, which may stay.
            using (var file = File.Create(Path.Combine(folder, name)))
                file.SetLength(90 << 20);
            File.SetLastWriteTimeUtc(Path.Combine(folder, name), DateTime.UtcNow.AddDays(-age));
        }

        assets.InitializeAsync(new NoRepositories(), CancellationToken.None);

        WaitUntil(() => !File.Exists(Path.Combine(folder, "old")));
        Assert.Equal(2, Directory.GetFiles(folder).Length);
    }

    [Fact]
    public void A_picture_that_is_still_shown_stays_when_others_make_room()
    {
        var file = App.CacheFolder.PathOf("textures/a");
        Show();
        WaitUntil(() => File.Exists(file) && new FileInfo(file).Length == 32 * 32);
        // Dates back all files in the folder, so that the picture seems older than the large file
        // made below.
        foreach (var part in Directory.GetFiles(Path.GetDirectoryName(file)!))
            File.SetLastWriteTimeUtc(part, DateTime.UtcNow.AddDays(-2));
        // Showing the picture again has to renew its age. Without that it would be two days old
        // against one day for the large file, and would be the first to go.
        Show();
        var large = App.CacheFolder.PathOf("textures/large");
        using (var stream = File.Create(large))
            stream.SetLength(200 << 20);
        File.SetLastWriteTimeUtc(large, DateTime.UtcNow.AddDays(-1));

        assets.InitializeAsync(new NoRepositories(), CancellationToken.None);

        WaitUntil(() => !File.Exists(large));
        // Still one download, so the kept copy outlived the clearing.
        Show();
        Assert.Equal(1, downloads);
    }

    [Fact]
    public void What_is_no_picture_fails_and_is_not_kept()
    {
        using var empty = Load("empty", []);
        using var text = Load("text", "no picture"u8.ToArray());
        WaitFor(empty, text);

        Assert.Equal("Loading \"empty\":\nFailed to download data of raw texture empty", empty.ErrorMessage);
        Assert.Equal((AssetLoaderStatus.Failed, null), (text.Status, text.Result));
        Assert.False(Directory.Exists(App.CacheFolder.PathOf("textures")));

        // The failed loader of the same name is not disposed yet. A new load must still start its
        // own download instead of sharing the failure.
        using var again = Load("text", Paint(4));
        WaitFor(again);
        Assert.Equal(AssetLoaderStatus.Succeeded, again.Status);
    }

    [Fact]
    public void A_drawing_that_a_player_sent_as_his_picture_harms_nobody()
    {
        // Deep enough to exhaust the stack of a reader that calls itself for each nested element.
        // A stack overflow ends a .NET process and cannot be caught, so the load has to fail in an
        // orderly way before that.
        const int Depth = 100_000;
        var nested = string.Concat(Enumerable.Repeat("<g>", Depth)) + string.Concat(Enumerable.Repeat("</g>", Depth));
        using var loader = Load("a", Encoding.UTF8.GetBytes($"<svg xmlns='http://www.w3.org/2000/svg' width='9' height='9'>{nested}</svg>"));
        WaitFor(loader);
        Assert.Equal(AssetLoaderStatus.Failed, loader.Status);
    }

    /// <summary>
    /// Loads, checks and lets go of picture "a" in one step, so the next call cannot share a loader
    /// that is still in use. The pixel check also covers copies read back from disk.
    /// </summary>
    private void Show()
    {
        using var loader = Load("a", Paint(32));
        WaitFor(loader);
        Assert.Equal(Color.Red, loader.Result!.GetPixels()[0]);
    }

    private static byte[] Paint(int side)
    {
        var picture = new Texture(side, side);
        picture.SetPixels([.. Enumerable.Repeat(Color.Red, side * side)]);
        return picture.EncodePng();
    }

    private static void WaitFor(params IAssetLoader[] loaders) => WaitUntil(() => loaders.All(loader => loader.IsDone));

    private static void WaitUntil(Func<bool> condition) => Finish(App.Loop.Until(condition));

    private IAssetLoader<Texture> Load(string name, byte[] picture)
    {
        // Frames run first, so that what an earlier Dispose put off to a later frame is done
        // before this load begins.
        RunFrames();
        return assets.LoadRawTexture(Download, name, "");

        Task<byte[]?> Download()
        {
            // Counts calls by the manager, not calls of Load.
            downloads++;
            return Task.FromResult<byte[]?>(picture);
        }
    }

    private sealed class NoRepositories : IAssetManagerConfig
    {
        public Task InitializeAsync(CancellationToken ct) => Task.CompletedTask;
    }
}
