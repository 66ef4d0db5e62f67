/*
 * Lends out idle renderers and asks the factory for a new one when the queue has none. A returned
 * renderer is reset, parked under the container and deactivated until GetInstance activates it
 * again. The pool disposes its factory together with itself.
 */
namespace Zephra.UI;

/// <summary>Keeps unused renderers of one template.</summary>
public class ItemRendererPool(IItemRendererFactory factory, RectTransform container) : IDisposable
{
    private readonly Queue<IItemRenderer> available = [];
    private bool disposed;

    public virtual IItemRenderer GetInstance()
    {
        while (available.TryDequeue(out var idle))
        {
            // A renderer can be destroyed while it waits in the queue; it is dropped and the next
            // one tried.
            if (!idle.IsAlive())
                continue;

            idle.RectTransform.SceneObject.SetActive(true);
            return idle;
        }

        return factory.CreateInstance();
    }

    public virtual void ReturnInstance(IItemRenderer instance)
    {
        if (!instance.IsAlive())
            return;

        // A view may return renderers after the pool is disposed. They are destroyed, since
        // nothing would empty the queue again.
        if (disposed)
        {
            instance.RectTransform.SceneObject.Destroy();
            return;
        }

        instance.Reset();
        instance.RectTransform.SetParent(container);
        instance.RectTransform.SceneObject.SetActive(false);
        available.Enqueue(instance);
    }

    public virtual void Dispose()
    {
        disposed = true;
        while (available.TryDequeue(out var idle))
        {
            if (idle.IsAlive())
                idle.RectTransform.SceneObject.Destroy();
        }

        factory.Dispose();
    }
}
