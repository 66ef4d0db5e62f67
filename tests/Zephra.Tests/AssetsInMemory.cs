/*
 * Serves as the asset manager in tests and answers from the Assets dictionary. The load methods
 * all end in the private Load, which wraps a lookup in a Loader and either ends it at once or
 * holds its End until Deliver. The lookup runs only when the loader ends, so a slow load sees what
 * Assets contains at that moment. A loader enters its key in InUse when it is made and removes it
 * when first disposed, which lets tests find loaders that were forgotten.
 */
using Engine;
using Engine.Drawing;
using Zephra.Assets;
using Zephra.Core;

namespace Zephra.Tests;

/// <summary>Gives the assets that a test puts in. Loads end at once, or when the test says so.</summary>
internal sealed class AssetsInMemory : IAssetManager
{
    /// <summary>
    /// Filled only by loads that begin while IsSlow is set. Clearing IsSlow does not end them;
    /// Deliver does.
    /// </summary>
    private readonly List<Action> held = [];

    /// <summary>By key, label or file name.</summary>
    public Dictionary<string, object> Assets { get; } = [];

    /// <summary>The keys of loaders that are not disposed yet.</summary>
    public List<string> InUse { get; } = [];

    /// <summary>Lets loads wait for <see cref="Deliver"/>.</summary>
    public bool IsSlow { get; set; }

    public int Resets { get; private set; }

    /// <summary>Lets the code under test find these assets.</summary>
    public static AssetsInMemory Install()
    {
        var assets = new AssetsInMemory();
        Managers.AssetManager = assets;
        return assets;
    }

    /// <summary>Ends the loads that wait, in the order in which they began.</summary>
    public void Deliver()
    {
        // Copied and cleared first, because an ending load can start another one. That one would
        // change the list during the loop, which throws; this way it waits for the next Deliver.
        var ending = held.ToArray();
        held.Clear();
        foreach (var end in ending)
            end();
    }

    public Task InitializeAsync(IAssetManagerConfig config, CancellationToken ct) => config.InitializeAsync(ct);

    public void Reset() => Resets++;

    /// <summary>
    /// An asset of another type than T counts as missing, and the load fails.
    /// </summary>
    public IAssetLoader<T> LoadAssetAsync<T>(string key, string callerFilePath)
        where T : class => Load(key, () => Assets.GetValueOrDefault(key) as T);

    /// <summary>
    /// Enters one key in InUse for the whole group, such as "a,b" for the keys a and b.
    /// </summary>
    public IAssetLoader<IReadOnlyList<T>> LoadAssetsAsync<T>(IList<string> keys, string callerFilePath)
        where T : class => Load(string.Join(',', keys), () =>
        {
            // An entry that is a collection of T is spread out, a single T is taken as one, and
            // anything else adds nothing.
            var found = keys.Select(key => Assets.GetValueOrDefault(key)).SelectMany(found => found is IEnumerable<T> many ? many : found is T one ? [one] : []).ToList();
            // Null makes the loader fail, so finding nothing is a failure and not an empty
            // success.
            return found.Count > 0 ? found : (IReadOnlyList<T>?)null;
        });

    public IAssetLoader<T> LoadAssetAsync<T>(AssetReference reference, string callerFilePath)
        where T : class => LoadAssetAsync<T>(reference.RuntimeKey, callerFilePath);

    public IAssetLoader<SceneObject> LoadInstanceAsync(string key, Transform? parent, bool keepWorldSpace, string callerFilePath) =>
        Load(key, () => (Assets.GetValueOrDefault(key) as SceneObject)?.Instantiate(parent));

    public IAssetLoader<T> LoadAssetBlind<T>(string key, string extension, string[]? dependencies, string callerFilePath)
        where T : class => LoadAssetAsync<T>(key, callerFilePath);

    /// <summary>
    /// The download function is not called; the texture comes from Assets under its file name.
    /// </summary>
    public IAssetLoader<Texture> LoadRawTexture(Func<Task<byte[]?>> downloadFunc, string fileName, string callerFilePath) =>
        LoadAssetAsync<Texture>(fileName, callerFilePath);

    public bool CanLoadAsset<T>(string key) => Assets.ContainsKey(key);

    private Loader<T> Load<T>(string key, Func<T?> find)
        where T : class
    {
        var loader = new Loader<T>(this, key, find);
        if (IsSlow)
            held.Add(loader.End);
        else
            loader.End();
        return loader;
    }

    private sealed class Loader<T> : AAssetLoader<T, string>
        where T : class
    {
        private readonly AssetsInMemory assets;
        private readonly Func<T?> find;
        private T? result;
        private bool isDisposed;

        public Loader(AssetsInMemory assets, string key, Func<T?> find)
            : base(key, "")
        {
            (this.assets, this.find) = (assets, find);
            assets.InUse.Add(key);
        }

        public override T? Result => result;

        protected override string MyType => "Loader";

        /// <summary>
        /// A load that was disposed while it waited neither looks up its asset nor reports an end.
        /// </summary>
        public void End()
        {
            if (isDisposed)
                return;

            // Set before the status is reported, so that whoever hears of the end can read Result.
            result = find();
            if (result is null)
                End(AssetLoaderStatus.Failed, $"There is no {Key}.");
            else
                End(AssetLoaderStatus.Succeeded);
        }

        public override void Dispose()
        {
            // Two loaders of one key have two entries, and Remove takes out one. Without this
            // check a second Dispose would remove the entry of the other loader.
            if (!isDisposed)
                assets.InUse.Remove(Key!);
            isDisposed = true;
        }
    }
}
