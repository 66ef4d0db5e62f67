/*
 * Opens views through loaders and keeps each loader in a list until it is disposed. Overloads with
 * a layer name look up the layer's transform and pass it on as the parent. Exclusive requests
 * first try GetExistingView; new views go through LoadView, which registers the loader. A loader
 * leaves the list through its Disposed event, whether its view was closed, destroyed or failed to
 * load.
 */
namespace Zephra.UI;

public sealed class ViewManager : IViewManager
{
    /// <summary>One loader for each view that is open or loading, in the order of the requests.</summary>
    private readonly List<ViewLoader> viewLoaders = [];
    private readonly SimpleLock exclusiveViewLock = new();

    /// <summary>
    /// Disposing a template loader during loading only cancels it, so it still counts here until
    /// its loading has ended.
    /// </summary>
    public bool IsOpening => viewLoaders.Exists(static loader => loader.View is null);

    public Task<T?> OpenTemplateAsync<T>(string address, string layerName, CancellationToken token)
        where T : class, IView => OpenTemplateAsync<T>(address, GetLayer(layerName), token);

    public Task<T?> OpenTemplateAsync<T>(string address, Transform? parent, CancellationToken token)
        where T : class, IView => LoadView<T>(new TemplateViewLoader<T>(address), parent, token);

    public Task<T?> OpenLoadableAsync<T>(string id, string layerName, CancellationToken token)
        where T : class, IView => OpenLoadableAsync<T>(id, GetLayer(layerName), token);

    public Task<T?> OpenLoadableAsync<T>(string id, Transform? parent, CancellationToken token)
        where T : class, IView => LoadView<T>(new LoadableViewLoader<T>(id), parent, token);

    public Task<T?> OpenExclusiveTemplateAsync<T>(string address, string layerName, CancellationToken token)
        where T : class, IView => OpenExclusiveTemplateAsync<T>(address, GetLayer(layerName), token);

    public async Task<T?> OpenExclusiveTemplateAsync<T>(string address, Transform? parent, CancellationToken token)
        where T : class, IView
    {
        // Held until the view has loaded. Otherwise two requests waiting for the same loader would
        // each open a view of their own if that loader failed.
        using var turn = await exclusiveViewLock.Hold(token);
        return await GetExistingView<T>(parent, token) ?? await OpenTemplateAsync<T>(address, parent, token);
    }

    public Task<T?> OpenExclusiveLoadableAsync<T>(string id, string layerName, CancellationToken token)
        where T : class, IView => OpenExclusiveLoadableAsync<T>(id, GetLayer(layerName), token);

    public async Task<T?> OpenExclusiveLoadableAsync<T>(string id, Transform? parent, CancellationToken token)
        where T : class, IView => await GetExistingView<T>(parent, token) ?? await OpenLoadableAsync<T>(id, parent, token);

    public Task<T?> OpenPersistentTemplateAsync<T>(string address, string layerName, CancellationToken token)
        where T : class, IView => OpenPersistentTemplateAsync<T>(address, GetLayer(layerName), token);

    public Task<T?> OpenPersistentTemplateAsync<T>(string address, Transform? parent, CancellationToken token)
        where T : class, IView => LoadView<T>(new TemplateViewLoader<T>(address) { Persistent = true }, parent, token);

    public void CloseAll<T>(bool force)
        where T : class, IView => Close(viewLoaders.Where(loader => typeof(T).IsAssignableFrom(loader.Type)), force);

    public void CloseAll(bool force) => Close(viewLoaders, force);

    public T? GetExistingViewByType<T>()
        where T : class, IView => GetFirstLoader<T>()?.View.OrNull() as T;

    /// <summary>
    /// The callers are not async, so an unknown layer throws at the call itself and not through the
    /// returned task.
    /// </summary>
    private static Transform GetLayer(string layerName) =>
        Managers.UIManager.GetLayer(layerName) ?? throw new ArgumentException($"There is no UI layer {layerName}.", nameof(layerName));

    private static void Close(IEnumerable<ViewLoader> loaders, bool force)
    {
        // The copy is needed because disposing a loader can remove it from viewLoaders, and a list
        // must not change while it is enumerated.
        foreach (var loader in loaders.Where(loader => force || !loader.Persistent).ToList())
            loader.Dispose();
    }

    /// <summary>
    /// Compares only the type, not the address, so an exclusive request can get a view that was
    /// opened from another address.
    /// </summary>
    private ViewLoader? GetFirstLoader<T>() => viewLoaders.Find(loader => loader.Type == typeof(T));

    private async Task<T?> GetExistingView<T>(Transform? parent, CancellationToken token)
        where T : class, IView =>
        GetFirstLoader<T>() is { } loader ? await loader.GetViewAsync(parent, token) as T : null;

    private async Task<T?> LoadView<T>(ViewLoader loader, Transform? parent, CancellationToken token)
        where T : class, IView
    {
        // Registered before the loading starts, so that other requests can find the loader and
        // CloseAll can stop it while it loads.
        viewLoaders.Add(loader);
        loader.Disposed += disposed => viewLoaders.Remove(disposed);
        return (await loader.GetViewAsync(parent, token)).OrNull() as T;
    }
}
