using System.Collections.Concurrent;

namespace Zephra.Assets;

/// <summary>Finds out where assets lie. Loads each only once, however many callers ask for it at the same time.</summary>
internal sealed class AssetCatalogue
{
    private static readonly StaticState<AssetCatalogue> Current = new(() => new AssetCatalogue());

    private readonly ConcurrentDictionary<string, SharedLoad> loads = new();
    private IResourceLocator[] locators = [];
    private int running;

    private AssetCatalogue() => App.Resources.AddResolver(FindForFile);

    public static AssetCatalogue Instance => Current.Value;

    public bool IsLoading => running > 0;

    public void Add(IResourceLocator locator) =>
        locators = [.. locators.Where(present => present.LocatorId != locator.LocatorId), locator];

    public bool HasLocation(object? key) => Locate(key, typeof(object)).Any();

    public IEnumerable<ResourceLocation> Locate(object? key, Type type)
    {
        foreach (var locator in locators)
        {
            if (!locator.Locate(key, type, out var locations))
                continue;

            foreach (var location in locations)
                yield return location;
        }
    }

    /// <summary>Loads the first asset of a key that can be read as the type.</summary>
    public CatalogueOperation<T> Load<T>(object? key)
        where T : class => Locate(key, typeof(T)).FirstOrDefault() is { } location
            ? new CatalogueOperation<T>([Acquire(location)], static results => (T)results[0])
            : CatalogueOperation<T>.Missing(key);

    /// <summary>Loads all assets of the type that have one of the keys or labels.</summary>
    public CatalogueOperation<IReadOnlyList<T>> LoadAll<T>(IList<string> keys)
        where T : class
    {
        var locations = keys.SelectMany(key => Locate(key, typeof(T))).DistinctBy(location => location.Identity).ToList();
        return locations.Count > 0
            ? new CatalogueOperation<IReadOnlyList<T>>([.. locations.Select(Acquire)], static results => [.. results.Cast<T>()])
            : CatalogueOperation<IReadOnlyList<T>>.Missing(string.Join(',', keys));
    }

    /// <summary>Starts a load or joins a running one. Each call needs one release later.</summary>
    public SharedLoad Acquire(ResourceLocation location) =>
        loads.GetOrAdd(location.Identity, _ => new SharedLoad(location, this)).Join();

    public void CountBegin() => Interlocked.Increment(ref running);

    public void CountEnd() => Interlocked.Decrement(ref running);

    public void Forget(SharedLoad load) => loads.TryRemove(new(load.Location.Identity, load));

    /// <summary>Finds an asset that another file refers to: among the program's own files, or else in an open bundle.</summary>
    private object? FindForFile(Type type, string key)
    {
        foreach (var location in Locate(key, type).OfType<BundledAssetLocation>())
        {
            if (App.Resources.Find(type, location.PrimaryKey) is { } own)
                return own;
            if (loads.TryGetValue(location.Bundle.Identity, out var load) && load.Asset is Resources bundle)
                return bundle.Find(type, location.InternalId);
        }

        return null;
    }
}
