/*
 * Turns one renderer class into loaded instances. The constructor rejects classes that cannot be
 * added as components, and Create waits for its turn before Load makes the object and loads it.
 * Callers get a renderer only once it has loaded; otherwise the task ends in an exception.
 */
namespace Zephra.UI;

/// <summary>Creates renderers that load their own layout files, one at a time.</summary>
public sealed class LoadableRendererFactory : IRendererFactory
{
    private readonly SimpleLock loading = new();
    private readonly Type rendererType;

    public LoadableRendererFactory(Type rendererType)
    {
        if (!rendererType.IsAssignableTo(typeof(Component)))
            throw new ArgumentException($"Cannot use {rendererType} as a renderer type in an item list because it's not a Component!");
        if (rendererType.IsAbstract)
            throw new ArgumentException($"Cannot use {rendererType} as a renderer type in an item list because it's abstract!");

        this.rendererType = rendererType;
    }

    public string RendererType => rendererType.Name;

    public async Task<IRenderer> Create(CancellationToken ct)
    {
        // The constructor lets any concrete Component through, so a class outside
        // ItemListRendererBase fails here, through the returned task and before the lock is taken.
        if (!rendererType.IsAssignableTo(typeof(ItemListRendererBase)))
            throw new InvalidOperationException($"Failed to initialize ItemRenderer of type: {rendererType}");

        using var turn = await loading.Hold(ct);
        return await Load(ct);
    }

    private async Task<IRenderer> Load(CancellationToken ct)
    {
        ct.ThrowIfCancellationRequested();
        var renderer = ItemListRendererBase.Create(rendererType);
        // On false the renderer has already been destroyed, so only the kind of exception remains
        // to be chosen.
        if (await renderer.LoadOrDestroy(ct))
            return renderer;

        // If the renderer was destroyed while it was loading, its screen was closed, which is not a failure.
        throw renderer.IsFailed()
            ? new InvalidOperationException($"Failed to load ItemRenderer of type: {rendererType}")
            : new OperationCanceledException();
    }
}
