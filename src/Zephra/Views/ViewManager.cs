/*
 * Opens views through one loader per call and remembers the loaders until they are disposed. The
 * overloads with a layer name look the layer up first and throw before any task exists if it is
 * missing. All of them end in LoadView, whose list is what CloseAll works on.
 */
namespace Zephra.Views;

public sealed class ViewManager : IViewManager
{
    private readonly List<ViewLoader> viewLoaders = [];

    public Task<T?> OpenTemplateAsync<T>(string address, string layerName, CancellationToken token)
        where T : class, IView => OpenTemplateAsync<T>(address, GetLayer(layerName), token);

    public Task<T?> OpenTemplateAsync<T>(string address, Transform? parent, CancellationToken token)
        where T : class, IView => LoadView<T>(new TemplateViewLoader<T>(address), parent, token);

    public Task<T?> OpenPersistentTemplateAsync<T>(string address, string layerName, CancellationToken token)
        where T : class, IView => OpenPersistentTemplateAsync<T>(address, GetLayer(layerName), token);

    public Task<T?> OpenPersistentTemplateAsync<T>(string address, Transform? parent, CancellationToken token)
        where T : class, IView => LoadView<T>(new TemplateViewLoader<T>(address) { Persistent = true }, parent, token);

    public void CloseAll(bool force)
    {
        // Disposing a loader takes it out of viewLoaders, so the loop needs a list of its own.
        foreach (var loader in viewLoaders.Where(loader => force || !loader.Persistent).ToList())
            loader.Dispose();
    }

    private static Transform GetLayer(string layerName) =>
        Managers.UIManager.GetLayer(layerName) ?? throw new ArgumentException($"There is no UI layer {layerName}.", nameof(layerName));

    private async Task<T?> LoadView<T>(ViewLoader loader, Transform? parent, CancellationToken token)
        where T : class, IView
    {
        // Added before the wait, so CloseAll also reaches a loader that is still loading.
        viewLoaders.Add(loader);
        loader.Disposed += disposed => viewLoaders.Remove(disposed);
        return (await loader.GetViewAsync(parent, token)).OrNull() as T;
    }
}
