/*
 * Runs the asset manager against a local AssetServer, with one temporary folder as both game
 * content and download cache. The constructor writes the configuration and starts a runtime;
 * Initialize then publishes the present contents of the files field as a build and returns an
 * initialised manager. Tests begin loads, step App.Loop until the loaders are done and read the
 * results. A restart disposes the runtime and calls Start again while the cache stays on disk, so
 * server.Requests tells what had to be fetched anew. Start must come before Initialize, because it
 * installs the runtime and the discovery data.
 */
using System.IO.Compression;
using ContentFormat;
using Engine.Drawing;
using Engine.UI;
using Zephra.Assets;
using Zephra.Net;

namespace Zephra.Tests;

public sealed class CatalogueTests : IDisposable
{
    private const string Picture = """<svg xmlns="http://www.w3.org/2000/svg" width="16" height="16"><rect width="16" height="16" fill="red"/></svg>""";

    private readonly string folder = Directory.CreateTempSubdirectory("catalogue-").FullName;
    private AssetServer server = new();
    /// <summary>
    /// What the server packs when Initialize publishes. The entries lean on each other by name: row
    /// holds templates/icon, whose Image shows the sprite coin, so loading row needs all three.
    /// Tests may change an entry between two builds.
    /// </summary>
    private readonly Dictionary<string, string> files = new()
    {
        ["art/coin.svg"] = Picture,
        ["templates/icon.json"] = """{ "name": "Icon", "rect": "center 16", "components": [{ "type": "Image", "fields": { "sprite": "coin" } }] }""",
        ["templates/row.json"] = """{ "name": "Row", "rect": "stretch", "children": [{ "template": "templates/icon" }] }""",
        ["atlases/icons.json"] = """{ "type": "SpriteAtlas", "fields": { "texture": "art/coin", "sprites": { "half": { "area": [0, 0, 8, 16] } } } }""",
    };

    /// <summary>
    /// Not readonly, because several tests dispose it and start another over the same cache folder.
    /// </summary>
    private Runtime runtime;

    public CatalogueTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "config"));
        Write("kind", """{ "type": "CatalogRepositoryReference", "fields": { "_id": "test" } }""");
        // The repositories are named by the resource paths of the two other configurations. The id
        // "test" and the version "1" come back in the error text that the last test expects.
        Write("assets", """
            { "type": "CatalogAssetManagerConfig", "fields": { "_repositories": [
                { "_reference": "config/kind", "_discoveryKey": "assets", "_version": "1" },
                { "_reference": "config/items", "_discoveryKey": "assets", "_version": "1" }] } }
            """);
        Write("items", """{ "type": "BlindRepositoryReference", "fields": {} }""");
        runtime = Start();
        void Write(string name, string text) => File.WriteAllText(Path.Combine(folder, "config", name + ".json"), text);
    }

    /// <summary>
    /// The folder goes last, since the runtime keeps its cache inside it.
    /// </summary>
    public void Dispose()
    {
        runtime.Dispose();
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Only row is asked for. The width of 16 can come only from coin.svg, two references further
    /// on, so the assertion covers the whole chain.
    /// </summary>
    [Fact]
    public void A_template_brings_the_templates_and_pictures_that_it_names()
    {
        var assets = Initialize("b1");

        using var row = assets.LoadInstanceAsync("row");
        Finish(App.Loop.Until(() => row.IsDone));

        Assert.Equal("", row.ErrorMessage);
        Assert.Equal(16, row.Result!.GetInChildren<Image>()!.Sprite!.Texture.Width);
    }

    /// <summary>
    /// A part of an atlas is asked for by SpriteReference or as "icons[other]". The part that does
    /// not exist fails, yet its loader still becomes done, or the loop would wait for it in vain.
    /// The label and the address lead to the same atlas, and Single proves that it comes once. The
    /// area [0, 0, 8, 16] gives the width of 8.
    /// </summary>
    [Fact]
    public void A_part_of_an_atlas_and_all_assets_of_a_label_can_be_asked_for()
    {
        var assets = Initialize("b1");

        using var part = assets.LoadAssetAsync<Sprite>(new SpriteReference("icons", "half"));
        using var missing = assets.LoadAssetAsync<Sprite>("icons[other]");
        using var labelled = assets.LoadAssetsAsync<SpriteAtlas>(["every atlas", "icons"]);
        Finish(App.Loop.Until(() => part.IsDone && missing.IsDone && labelled.IsDone));

        Assert.Equal(8f, part.Result!.PixelSize.X);
        Assert.Equal(AssetLoaderStatus.Failed, missing.Status);
        Assert.Equal("every atlas,icons", labelled.Key);
        Assert.Contains("half", labelled.Result!.Single().Sprites.Keys);
    }

    [Fact]
    public void A_new_build_brings_only_what_has_changed()
    {
        // Fills the cache folder, which outlives the runtime disposed below.
        Load(Initialize("b1"));
        files["templates/icon.json"] = files["templates/icon.json"].Replace("Icon", "Picture", StringComparison.Ordinal);
        // Leaves only the requests of the second run to be counted. The picture is loaded there
        // too, but it has not changed, so its bundle must come from the cache.
        server.Requests.Clear();

        runtime.Dispose();
        runtime = Start();
        Load(Initialize("b2"));

        Assert.Equal([$"/catalog/{ApplicationUtils.PlatformString}/b2/bundles/templates.bundle"], server.Requests.Where(path => path.EndsWith(".bundle", StringComparison.Ordinal)));

        static void Load(IAssetManager assets)
        {
            using var picture = assets.LoadAssetAsync<Texture>("coin");
            using var template = assets.LoadAssetAsync<Template>("icon");
            Finish(App.Loop.Until(() => picture.IsDone && template.IsDone));
            Assert.Equal(("", ""), (picture.ErrorMessage, template.ErrorMessage));
        }
    }

    /// <summary>
    /// Plays out a race between two programs on one cache. The kept entry is moved away, so the
    /// second run finds nothing and downloads, and it is put back while that run is under way. The
    /// marker directory "in use" survives only if the returned entry is neither deleted nor
    /// replaced.
    /// </summary>
    [Fact]
    public void A_bundle_that_another_program_has_kept_meanwhile_is_not_taken_from_it()
    {
        Load();
        var (kept, aside) = (Path.Combine(folder, "cache/bundles"), Path.Combine(folder, "aside"));
        var inUse = Path.Combine(Directory.GetDirectories(kept).Single(), "in use");
        Directory.CreateDirectory(inUse);
        Directory.Move(kept, aside);

        runtime.Dispose();
        runtime = Start();
        // Directory.Move demands that the target does not exist, so the move back works only while
        // nothing has made cache/bundles again.
        server.Meanwhile = () => Directory.Move(aside, kept);
        Load();

        Assert.True(Directory.Exists(inUse));
        Assert.Single(Directory.GetDirectories(kept));

        void Load()
        {
            using var picture = Initialize("b1").LoadAssetAsync<Texture>("coin");
            Finish(App.Loop.Until(() => picture.IsDone));
            Assert.Equal("", picture.ErrorMessage);
        }
    }

    /// <summary>
    /// Covers the item of the blind repository, whose cache entry depends on the build and not on
    /// the server instance. After a restart with b1 the same directory is there and coat.bundle is
    /// not requested.
    /// </summary>
    [Fact]
    public void An_item_is_kept_while_the_build_stays_whatever_port_the_service_has()
    {
        Load("b1");
        var kept = Assert.Single(Bundles());
        Restart();
        Load("b1");
        Assert.DoesNotContain(server.Requests, path => path.EndsWith("coat.bundle", StringComparison.Ordinal));
        Assert.Equal([kept], Bundles());

        Restart();
        Load("b2");
        // The text is still "wool", but the new build gives the entry another name, and Single
        // shows that the entry of b1 has gone.
        Assert.NotEqual(kept, Assert.Single(Bundles()));

        string[] Bundles() => Directory.GetDirectories(Path.Combine(folder, "cache/bundles"));

        // The new server has to be in its field before Start, which loads the discovery data from
        // it.
        void Restart()
        {
            runtime.Dispose();
            server.Dispose();
            server = new AssetServer();
            runtime = Start();
        }

        void Load(string build)
        {
            using var coat = Initialize(build).LoadAssetBlind<string>("coat", "txt");
            Finish(App.Loop.Until(() => coat.IsDone));
            Assert.Equal(("", "wool"), (coat.ErrorMessage, coat.Result));
        }
    }

    /// <summary>
    /// The archive in the content folder holds build b1. A backend with the same build is asked for
    /// 1.txt alone. For b2 the catalogue, the changed templates and the coat are fetched, while the
    /// unchanged picture still needs no request.
    /// </summary>
    [Fact]
    public void What_the_game_has_in_its_folder_is_not_fetched_from_a_backend_elsewhere()
    {
        Initialize("b1");
        File.WriteAllBytes(Path.Combine(folder, "assets.zip"), server.Pack("b1"));

        Assert.Equal(["1.txt"], Visit("https://club.example", "b1"));
        // A trailing space leaves the JSON's meaning alone but changes its bytes, which is enough
        // to make templates.bundle differ.
        files["templates/icon.json"] += " ";
        Assert.Equal(["1.txt", "catalog_test_hd.json", "coat.bundle", "templates.bundle"], Visit("https://other.example", "b2"));

        IEnumerable<string> Visit(string backend, string build)
        {
            runtime.Dispose();
            runtime = Start(new PlayPlace("", backend, HasEarlierPlayers: false));
            server.Requests.Clear();
            var assets = Initialize(build);
            using var picture = assets.LoadAssetAsync<Texture>("coin");
            using var template = assets.LoadAssetAsync<Template>("icon");
            using var coat = assets.LoadAssetBlind<string>("coat", "txt");
            Finish(App.Loop.Until(() => picture.IsDone && template.IsDone && coat.IsDone));
            Assert.Equal(("", "", "wool"), (picture.ErrorMessage, template.ErrorMessage, coat.Result));
            // Keeps what follows the last slash, so "/x/b1/1.txt" becomes "1.txt"; sorting makes
            // the order of requests irrelevant. The query is lazy and is read by Assert.Equal
            // before the next visit clears the list.
            return server.Requests.Select(path => path[(path.LastIndexOf('/') + 1)..]).Distinct().Order(StringComparer.Ordinal);
        }
    }

    /// <summary>
    /// The visits use the same build name, so only separate cache folders keep the coats apart. The
    /// second visit home is offered "silk" but shows "wool", which its own cache kept from the
    /// first; neither "thorns" nor "felt" gets through.
    /// </summary>
    [Fact]
    public void What_one_backend_hands_out_is_never_shown_at_another()
    {
        var (home, club) = (new PlayPlace("", "", false), new PlayPlace("", "https://club.example", false));
        Assert.Equal("thorns", Visit(new PlayPlace("", "https://stranger.example", false), coat: "thorns"));
        Assert.Equal(["wool", "felt", "wool"], [Visit(home, "wool"), Visit(club, "felt"), Visit(home, "silk")]);

        string Visit(PlayPlace place, string coat)
        {
            runtime.Dispose();
            runtime = Start(place);
            server.Coat = coat;
            using var shown = Initialize("b1").LoadAssetBlind<string>("coat", "txt");
            Finish(App.Loop.Until(() => shown.IsDone));
            return shown.Result!;
        }
    }

    /// <summary>
    /// The two cases are large in different ways: 65 MiB sent uncompressed, and 257 MiB of zeros
    /// that are small on the line and grow only when unpacked. Both must fail without leaving even
    /// a partial file in the cache.
    /// </summary>
    [Theory]
    [InlineData(65, CompressionLevel.NoCompression)]
    [InlineData(257, CompressionLevel.Fastest)]
    public void A_file_that_would_fill_the_disk_is_not_kept(int megabytes, CompressionLevel compression)
    {
        var assets = Initialize("b1");
        server.Replace("coat.bundle", Bundle.Write([("coat.txt", new byte[megabytes << 20])], compression));

        using var coat = assets.LoadAssetBlind<string>("coat", "txt");
        Finish(App.Loop.Until(() => coat.IsDone));

        Assert.Equal((AssetLoaderStatus.Failed, true), (coat.Status, coat.ErrorMessage.Contains("too large", StringComparison.Ordinal)));
        Assert.Empty(Directory.GetFileSystemEntries(Path.Combine(folder, "cache/bundles")));
        // One request only: a refusal for size is final and is not tried again.
        Assert.Single(server.Requests, path => path.EndsWith("coat.bundle", StringComparison.Ordinal));
    }

    [Fact]
    public void A_line_that_breaks_for_a_moment_costs_nothing()
    {
        var assets = Initialize("b1");
        // Set after Initialize, so the breaks meet the loading of the picture and not that of the
        // catalogue.
        server.Breaks = 3;

        using var picture = assets.LoadAssetAsync<Texture>("coin");
        Finish(App.Loop.Until(() => picture.IsDone));

        Assert.Equal("", picture.ErrorMessage);
    }

    /// <summary>
    /// Nothing is published here, so asking for the latest build fails. Either repository may be
    /// the one that is reported, hence the alternatives in the pattern.
    /// </summary>
    [Fact]
    public void A_service_without_a_build_is_named()
    {
        RunFrames();
        var failure = Assert.Throws<HttpRequestException>(() => Finish(App.Resources.Load<AssetManagerConfig>("config/assets").InitializeAsync(CancellationToken.None)));

        Assert.Matches(@"^Error downloading Latest of (test|Blind) \(1\):\n", failure.Message);
    }

    /// <summary>
    /// Without a place the cache folder itself is used and the current place stays; with one,
    /// PlaceCaches chooses the folder. The discovery data is read from the server field as it
    /// stands, so a test that swaps the server must do so first.
    /// </summary>
    private Runtime Start(PlayPlace? place = null)
    {
        var cache = Path.Combine(folder, "cache");
        var started = new Runtime(new RuntimeOptions { ContentFolder = folder, CacheFolder = place is null ? cache : new PlaceCaches(cache).FolderOf(place) });
        PlayPlace.Current = place ?? PlayPlace.Current;
        RecordingLog.Install();
        var discovery = new DiscoveryDataModel(server);
        DataModels.Instance.Add(discovery);
        Finish(discovery.LoadFromService(server));
        return started;
    }

    /// <summary>
    /// Publishes anew at each call, so edits to the files field take effect here. The label "every
    /// atlas" is attached to the atlases bundle.
    /// </summary>
    private IAssetManager Initialize(string build)
    {
        RunFrames();
        server.Publish(build, files, new Dictionary<string, string[]> { ["atlases"] = ["every atlas"] });
        var assets = AssetManagerFactory.CreateDefault();
        Finish(assets.InitializeAsync(App.Resources.Load<AssetManagerConfig>("config/assets"), CancellationToken.None));
        return assets;
    }
}
