/*
 * Keeps idle renderers in a queue below a scene object of its own and asks the factory for another
 * when the queue runs out. Return parks a renderer there, and GetNext takes it out and can move it
 * below the caller's parent. Once the pool is disposed or its scene object is gone, returned
 * renderers are destroyed instead of kept.
 */
using System.Numerics;

namespace Zephra.UI;

/// <summary>Hands out unused renderers, the one returned first coming first, and creates new ones if there are none.</summary>
public sealed class RendererPool : IRendererPool
{
    private readonly Queue<IRenderer> rendererQueue = [];
    private readonly IRendererFactory rendererFactory;
    private readonly SceneObject rendererParent;
    private bool disposed;

    public RendererPool(IRendererFactory factory, Transform parent)
    {
        rendererFactory = factory;
        rendererParent = new SceneObject("[Pool] " + factory.RendererType, parent, rect: true);
    }

    public Task<IRenderer> GetNext(CancellationToken ct)
    {
        // Idle renderers can be destroyed while they wait, for example along with the pool's scene
        // object, so dead entries are dropped until a live one turns up.
        while (rendererQueue.TryDequeue(out var idle))
        {
            if (idle.IsAlive())
                return Task.FromResult(idle);
        }

        return rendererFactory.Create(ct);
    }

    public async Task<IRenderer> GetNext(Transform? parent, CancellationToken ct)
    {
        var renderer = await GetNext(ct);
        MoveItemTo(renderer, parent);
        return renderer;
    }

    /// <summary>Returns the next renderer without taking it out. If there is none, creates one before it is needed.</summary>
    public async Task<IRenderer> Peek(CancellationToken ct)
    {
        // Return places the new renderer in the queue, where the next GetNext finds it without
        // having to load.
        if (rendererQueue.Count == 0)
            Return(await rendererFactory.Create(ct));
        return rendererQueue.Peek();
    }

    public void Return(IRenderer? item)
    {
        if (!item.IsAlive())
            return;

        if (disposed || !rendererParent.IsAlive())
        {
            item.SceneObject.Destroy();
            return;
        }

        MoveItemTo(item, rendererParent.Transform);
        rendererQueue.Enqueue(item);
    }

    public void Dispose()
    {
        // Renderers still in use are not tracked here; the flag makes Return destroy them when
        // they come back.
        disposed = true;
        while (rendererQueue.TryDequeue(out var idle))
        {
            if (idle.IsAlive())
                idle.SceneObject.Destroy();
        }

        if (rendererParent.IsAlive())
            rendererParent.Destroy();
    }

    private void MoveItemTo(IRenderer item, Transform? parent)
    {
        if (disposed)
            return;

        item.Transform.Position = Vector3.Zero;
        item.Transform.LocalRotation = Quaternion.Identity;
        item.Transform.SetParent(parent, keepWorldPlacement: false);
    }
}
