namespace Zephra.Core;

/// <summary>Keeps unused objects, and hands them out again instead of creating new ones.</summary>
/// <param name="parentTransform">The parent of the objects; null for the root of the scene.</param>
/// <param name="maxSize">The greatest number of unused objects that are kept.</param>
public sealed class ObjectPool<TPooledObject>(TPooledObject objectTemplate, Transform? parentTransform, int defaultCapacity = 10, int maxSize = 10_000)
    : IObjectPool<TPooledObject>
    where TPooledObject : Component, IPooledObject
{
    private readonly Stack<TPooledObject> idle = new(defaultCapacity);

    public TPooledObject Get()
    {
        var pooled = TakeIdle() ?? Create();
        if (parentTransform is not null)
            pooled.SetParent(parentTransform);
        pooled.OnGet();
        return pooled;
    }

    public void Release(IPooledObject pooledObject)
    {
        var pooled = (TPooledObject)pooledObject;
        if (idle.Contains(pooled))
            throw new InvalidOperationException($"{pooled} has been released already.");

        pooled.OnBeforeRelease();
        if (idle.Count < maxSize)
        {
            idle.Push(pooled);
            return;
        }

        pooled.OnBeforeDestroy();
        pooled.SceneObject.Destroy();
    }

    /// <summary>Takes an unused object, but none that was destroyed together with its scene.</summary>
    private TPooledObject? TakeIdle()
    {
        while (idle.TryPop(out var pooled))
        {
            if (pooled.IsAlive())
                return pooled;
        }

        return null;
    }

    private TPooledObject Create()
    {
        var created = objectTemplate.Instantiate(parentTransform);
        created.OnCreated();
        return created;
    }
}
