/*
 * Routes each request and each return to the pool of the renderer's class, which GetPool creates
 * through the given strategy and remembers. The pools share one parent.
 */
namespace Zephra.UI;

/// <summary>Keeps one pool for each class of renderers. A pool is created when it is first needed.</summary>
public sealed class SimpleRendererPoolManager(Transform poolParent, Func<Type, Transform, IRendererPool> creationStrategy) : IRendererPoolManager
{
    private readonly Dictionary<Type, IRendererPool> rendererPools = [];

    public Task<IRenderer> GetNext(Type rendererType, CancellationToken ct) => GetNext(rendererType, null, ct);

    public Task<IRenderer> GetNext(Type rendererType, Transform? parent, CancellationToken ct) => GetPool(rendererType).GetNext(parent, ct);

    /// <summary>
    /// The runtime class is the key, so it must equal the type requested for the renderer to rejoin
    /// its pool.
    /// </summary>
    public void ReturnToPool(IRenderer item) => GetPool(item.GetType()).Return(item);

    public void Dispose()
    {
        // Disposed pools stay in the dictionary, so late returns still reach them.
        foreach (var pool in rendererPools.Values)
            pool.Dispose();
    }

    private IRendererPool GetPool(Type rendererType)
    {
        if (!rendererPools.TryGetValue(rendererType, out var pool))
            rendererPools[rendererType] = pool = creationStrategy(rendererType, poolParent);
        return pool;
    }
}
