/*
 * Loads pictures, sounds, texts, rooms and add-ons through the asset manager, and checks what its
 * cache keeps from one start to the next. The backend starts before each test, but the test itself
 * calls Start, which builds the runtime and the asset manager over a cache folder of its own.
 * Restart replaces the runtime and keeps that folder, so whatever loads without a download
 * afterwards came from disk. LoadAll is the common probe: it loads three kinds of asset and waits
 * until the picture is kept.
 */
using Engine;
using Engine.Audio;
using Engine.Drawing;
using Engine.Skeletons;
using Engine.Text;
using LocalBackend;
using Vyx2;
using Zephra.Assets;
using Zephra.Core;
using Zephra.Net;

namespace EndToEnd.Assets;

/// <summary>The client loads its content from the local backend, as it does when the program starts.</summary>
public sealed class AssetTests : IAsyncLifetime
{
    /// <summary>
    /// The bytes that LoadAll passes off as a download from another service.
    /// </summary>
    private static readonly byte[] Picture = PaintPicture();

    /// <summary>
    /// The test framework makes a new object for each test, so no test finds another's cache.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("assets-").FullName;
    /// <summary>
    /// Null once it has been stopped, so that DisposeAsync can stop it again without harm after a
    /// test that already did.
    /// </summary>
    private LocalBackendServer? backend;
    private Runtime runtime = null!;
    private IAssetManager assets = null!;

    public async Task InitializeAsync() => backend = await LocalBackendServer.StartAsync();

    /// <summary>
    /// The runtime goes before the folder, as it reads and writes there.
    /// </summary>
    public async Task DisposeAsync()
    {
        runtime.Dispose();
        await StopBackend();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_catalogue_gives_every_kind_of_asset_by_its_key()
    {
        Start();
        Assert.Equal(128, Load<Sprite>("icon_coin").Texture.Width);
        Assert.NotEqual(default, Load<Sprite>("panels/panel").Border);
        Assert.True(Load<AudioClip>("click").Length > 0);
        Assert.Contains("IsAnalyticsActive", Load<TextAsset>("quillfen_config").Text, StringComparison.Ordinal);
        Assert.True(assets.CanLoadAsset<Sprite>("icon_coin"));
        // This key is not in the catalogue, although the asset exists: LoadAll gets it with
        // LoadAssetBlind, which needs no entry.
        Assert.False(assets.CanLoadAsset<Sprite>("girl_top_tee_preview"));

        // There is no wait here: a key that isn't listed fails at once. Only the beginning of the
        // message is compared.
        using var missing = assets.LoadAssetAsync<Sprite>("no_such_icon");
        Assert.Equal((AssetLoaderStatus.Failed, true), (missing.Status, missing.ErrorMessage.StartsWith("Loading \"no_such_icon\":\n", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_copy_of_a_template_lives_as_long_as_its_loader()
    {
        Start();
        var parent = new SceneObject("parent").Transform;
        var loader = assets.LoadInstanceAsync("town", parent);
        WaitFor(() => loader.IsDone);
        var town = loader.Result!;
        Assert.Same(parent, town.Transform.Parent);

        // The loader owns the copy. Disposing of it removes the copy, which takes effect with the
        // next step of the loop.
        loader.Dispose();
        App.Loop.Step(0.01);

        Assert.False(town.IsAlive());
    }

    [Fact]
    public void What_was_loaded_once_needs_no_network_at_the_next_start()
    {
        Start();
        LoadAll();

        // Empties the memory but not the folder. The backend stops only afterwards, because Start
        // still needs its address and its answers.
        Restart();
        Finish(StopBackend());

        LoadAll(isOffline: true);
    }

    [Fact]
    public void Damaged_files_of_the_cache_are_fetched_again()
    {
        Start();
        LoadAll();
        var files = Directory.GetFiles(folder, "*", SearchOption.AllDirectories);
        // Guards against an empty cache, with which the loop below would damage nothing and the
        // test would still pass.
        Assert.True(files.Length > 4);
        // Each file loses its last byte, so it still begins like a sound one and only a check of
        // the whole can tell.
        foreach (var file in files)
            File.WriteAllBytes(file, File.ReadAllBytes(file)[..^1]);

        Restart();
        LoadAll();

        Restart();
        // The download of the raw picture now throws, so it has to come from the file that the
        // load before wrote anew.
        LoadAll(isOffline: true);
    }

    [Fact]
    public void A_cache_that_cannot_be_written_costs_only_time()
    {
        // No folder can be made where a file has the same name, so bundles can't be kept. The
        // textures folder is unaffected, and LoadAll still finds its picture there.
        File.WriteAllText(Path.Combine(folder, "bundles"), "A file stands where the folder should be.");
        Start();
        LoadAll();
    }

    [Fact]
    public void Every_label_on_the_screen_follows_the_language()
    {
        Start();
        var labels = new[] { "CANCEL", "VYX2_COUNTRY_DE", "VYX2_ITEM_GIRL_TOP_TEE" }.Select(AddLabel).ToArray();
        Show("US");
        Assert.Equal(["Cancel", "Germany"], labels.Take(2).Select(label => label.Text));
        // An untranslated label would show its key, VYX2_ITEM_GIRL_TOP_TEE, which has underscores.
        Assert.DoesNotContain('_', labels[2].Text);

        Show("DE");
        Assert.Equal(["Abbrechen", "Deutschland"], labels.Take(2).Select(label => label.Text));

        // Listens before it asks for the language, so the change can't be missed. Each call waits
        // on a variable of its own, and handlers left from an earlier call don't disturb it.
        void Show(string region)
        {
            var isShown = false;
            Managers.LocalizationManager.Changed += () => isShown = true;
            Managers.LocalizationManager.LoadFlagLanguage(CountryModel.Countries.Single(country => country.Region == region));
            WaitFor(() => isShown);
        }

        static TextGraphic AddLabel(string key)
        {
            var label = new SceneObject(key, rect: true);
            var text = label.AddComponent<TextGraphic>();
            var localize = label.AddComponent<Localize>();
            localize.SetTextComponent(text);
            localize.SetKey(key);
            return text;
        }
    }

    /// <summary>
    /// The ways a key could lead elsewhere: steps upwards, plain or with dots written as %2E, a
    /// backslash as separator, and ? or #, which end the path of a URL. The last two rows have a
    /// harmless key and hide the steps in the extension and the dependency.
    /// </summary>
    [Theory]
    [InlineData("../secret")]
    [InlineData("a/%2E%2e/secret")]
    [InlineData("secret?")]
    [InlineData("secret#")]
    [InlineData("..\\secret")]
    [InlineData("thing", "png/../../secret")]
    [InlineData("thing", "png", "a/%2e./secret")]
    public void The_key_of_another_players_thing_chooses_no_other_file(string key, string extension = ZephraFileExtensions.PNG, string? dependency = null)
    {
        Start();
        using var loader = assets.LoadAssetBlind<Sprite>(key, extension, dependency is null ? null : [dependency]);

        // Refused without a wait, and the message names the key even when the extension or
        // dependency was at fault: for "thing" it says There is no Sprite "thing".
        Assert.Equal((AssetLoaderStatus.Failed, $"Loading \"{key}\":\nThere is no Sprite \"{key}\"."), (loader.Status, loader.ErrorMessage));
    }

    [Fact]
    public void A_room_comes_with_the_pictures_of_its_floors_walls_and_props()
    {
        Start();
        using var room = assets.LoadAssetAsync<SceneObject>("rooms/basic_beach");
        WaitFor(() => room.IsDone);

        // Hidden parts are included. The check for NotEmpty is needed because Assert.All passes on
        // an empty list.
        var pictures = room.Result!.GetAllInChildren<SpriteRenderer>(includeInactive: true);

        Assert.NotEmpty(pictures);
        Assert.All(pictures, picture => Assert.NotNull(picture.Sprite));
    }

    /// <summary>
    /// A row without an animation is clothing and has to bring a skin. The others name the
    /// animation that the body must have after the merge.
    /// </summary>
    [Theory]
    [InlineData("girl_top_tee_asset", null)]
    [InlineData("default", "walk")]
    [InlineData("talk_asset", "talk")]
    [InlineData("carriable_icecream", "carry")]
    public void An_add_on_comes_by_its_key_alone_and_fits_the_body(string key, string? animation)
    {
        Start();
        var figure = new Skeleton(Load<SkeletalJsonAsset>("skeletons/avatar"));
        using var addOn = assets.LoadAssetBlind<SkeletalJsonAsset>(key, ZephraFileExtensions.ASSET);
        WaitFor(() => addOn.IsDone);

        Assert.Equal("", addOn.ErrorMessage);
        var added = figure.Merge(addOn.Result!);
        // The animation is looked up on the body, not on the add-on, which shows that the merge
        // brought it over. A missing one throws.
        Assert.True(animation is null ? added.Skin!.Count > 0 : figure.FindAnimation(animation)!.Apply(figure, 0f) is null);
    }

    /// <summary>A listed asset, one that only has a key, and a picture of another service.</summary>
    private void LoadAll(bool isOffline = false)
    {
        Load<Sprite>("icon_coin");
        using var item = assets.LoadAssetBlind<Sprite>("girl_top_tee_preview", ZephraFileExtensions.PNG);
        // The function is called only if the picture isn't in the cache. Offline it throws, so an
        // empty error message below proves that the cache had it.
        using var picture = assets.LoadRawTexture(
            () => isOffline ? throw new HttpRequestException("offline") : Task.FromResult<byte[]?>(Picture), "snapshot_a/b:c.png");
        WaitFor(() => item.IsDone && picture.IsDone);

        Assert.Equal(("", ""), (item.ErrorMessage, picture.ErrorMessage));
        Assert.Equal(256, item.Result!.Texture.Width);
        Assert.Equal((30, 20, Color.Red), (picture.Result!.Width, picture.Result.Height, picture.Result.GetPixel(3, 3)));

        // It is shown before it has been kept.
        var (kept, length) = (Path.Combine(folder, "textures", "snapshot_a_b_c.png"), picture.Result.GetRawData().Length);
        // Slash and colon become underscores in the file's name: snapshot_a/b:c.png is kept as
        // snapshot_a_b_c.png. The file exists before it is fully written, so its length is awaited
        // too, which is that of the raw pixels and not of the PNG.
        WaitFor(() => File.Exists(kept) && new FileInfo(kept).Length == length);
    }

    /// <summary>While a runtime lives, this may need its frames to end.</summary>
    private async Task StopBackend()
    {
        if (backend is not null)
            await backend.DisposeAsync();
        backend = null;
    }

    private void Restart()
    {
        runtime.Dispose();
        Start();
    }

    /// <summary>Every test calls it in its own body: frames and awaits belong to the thread that runs it.</summary>
    private void Start()
    {
        // The new runtime comes first, then the address, then the region, which is the first to
        // ask the backend. The asset manager is initialised last, when all of that is in place.
        runtime = new Runtime(new RuntimeOptions { ContentFolder = Content.Repository.ContentFolder, CacheFolder = folder }.WithGameNames());
        BackendAddress.Value = backend!.Address;
        var discovery = new DiscoveryDataModel(new DiscoveryService());
        DataModels.Instance.Add(discovery);
        Finish(discovery.LoadRegion(DiscoveryRegion.EU));
        assets = Managers.AssetManager = AssetManagerFactory.CreateDefault();
        Finish(assets.InitializeAsync(GameConfig.Instance.AssetManager!, CancellationToken.None));
    }

    private T Load<T>(string key)
        where T : class
    {
        // The loader is disposed of on return, so callers use the result at once. Tests that need
        // an asset for longer hold the loader themselves.
        using var loader = assets.LoadAssetAsync<T>(key);
        WaitFor(() => loader.IsDone);
        Assert.Equal("", loader.ErrorMessage);
        return loader.Result!;
    }

    private static byte[] PaintPicture()
    {
        var picture = new Texture(30, 20);
        // 30 times 20 makes 600 pixels. All have one colour, so LoadAll may check any of them.
        picture.SetPixels([.. Enumerable.Repeat(Color.Red, 600)]);
        return picture.EncodePng();
    }

    private static void WaitFor(Func<bool> isOver) => Finish(App.Loop.Until(isOver));
}
