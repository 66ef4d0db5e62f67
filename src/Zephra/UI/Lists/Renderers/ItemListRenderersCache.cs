namespace Zephra.UI;

/// <summary>Creates renderers, hands them out with their models, and reuses those that are returned.</summary>
public sealed class ItemListRenderersCache
{
    private readonly List<ItemListRendererBase> activeRenderers = [];
    private readonly List<ItemListRendererBase> cachedRenderers = [];
    private readonly CancellationTokenSource lifetime = new();

    /// <summary>Classes whose layout files failed to load. They are not tried again for every model.</summary>
    private readonly HashSet<Type> brokenTypes = [];
    private readonly RectTransform preRenderingRectangle;
    private readonly Type? itemRendererType;
    private readonly IItemListFactoryRendererBase? rendererFactory;

    /// <param name="rendererType">A renderer class, or a factory class with a parameterless constructor.</param>
    /// <param name="preRenderingRectangle">The parent of new renderers.</param>
    public ItemListRenderersCache(Type rendererType, RectTransform preRenderingRectangle)
    {
        this.preRenderingRectangle = preRenderingRectangle;
        if (rendererType.IsAbstract)
            Report.Error($"Cannot use {rendererType.FullName} as a renderer type in an item list because it's abstract!");
        else if (rendererType.IsAssignableTo(typeof(IItemListFactoryRendererBase)))
            rendererFactory = (IItemListFactoryRendererBase)Activator.CreateInstance(rendererType, nonPublic: true)!;
        else if (rendererType.IsAssignableTo(typeof(ItemListRendererBase)))
            itemRendererType = rendererType;
    }

    public ItemListRenderersCache(IItemListFactoryRendererBase? factory, RectTransform preRenderingRectangle)
    {
        this.preRenderingRectangle = preRenderingRectangle;
        rendererFactory = factory;
        if (factory is null)
            Report.Error("Cannot set a null factory in the ItemList Renderers Cache!");
    }

    /// <summary>
    /// Returns a renderer that shows the model, or null if no renderer can. Completes at once if the pool has a suitable renderer;
    /// a new one has to load first.
    /// </summary>
    public async ValueTask<ItemListRendererBase?> GetRenderer(object model, CancellationToken ct = default)
    {
        lifetime.Token.ThrowIfCancellationRequested();
        var type = rendererFactory is null ? itemRendererType : rendererFactory.GetRendererTypeBasedOnModel(model);
        if (type is null || brokenTypes.Contains(type))
            return null;

        var renderer = TakePooled(type) ?? await Create(type, ct);
        if (renderer is not null)
            ReadyRenderer(renderer, model);
        return renderer;
    }

    public bool MoveRendererToPool(ItemListRendererBase? renderer)
    {
        if (!renderer.IsAlive())
        {
            if (renderer is null)
                Report.Error("[ItemListRenderersCache] Couldn't remove renderer. Renderer to remove is null.");
            return renderer is not null && activeRenderers.Remove(renderer);
        }

        try
        {
            renderer.Reset();
        }
        catch (Exception e)
        {
            Report.Exception(e, $"{renderer} could not let go of its model");
        }

        renderer.SceneObject.SetActive(false);
        if (!cachedRenderers.Contains(renderer))
            cachedRenderers.Add(renderer);
        if (activeRenderers.Remove(renderer))
            return true;

        Report.Error("[ItemListRenderersCache] Couldn't remove renderer from activeRenderers.", "Renderer Id " + renderer.Id);
        return false;
    }

    /// <summary>Returns all renderers to the pool. Layout files that failed to load may be tried again.</summary>
    public void MoveAllRenderersToPool()
    {
        brokenTypes.Clear();
        for (var i = activeRenderers.Count - 1; i >= 0; i--)
            MoveRendererToPool(activeRenderers[i]);
    }

    /// <summary>Moves all renderers below the parent of new ones, so that their present parents can be destroyed.</summary>
    public void ReparentAllRenderers()
    {
        foreach (var renderer in cachedRenderers.Concat(activeRenderers))
        {
            if (renderer.IsAlive())
                renderer.Transform.SetParent(preRenderingRectangle);
        }
    }

    /// <summary>Updates every renderer that shows a model.</summary>
    public void UpdateRendererWithModel(object model)
    {
        foreach (var renderer in activeRenderers.ToArray())
        {
            if (renderer.IsAlive() && renderer.IsModelEqual(model))
                renderer.SetModel(model);
        }
    }

    public ItemListRendererBase? TryGetItemRendererForModel(object model)
    {
        if (FindActive(model) is { } renderer)
            return renderer;

        Log.Info("[ItemListRenderersCache] Renderer couldn't be found in activeRenderers");
        return null;
    }

    public int GetIndexForRenderer(ItemListRendererBase renderer) => activeRenderers.IndexOf(renderer);

    public void Destroy()
    {
        lifetime.Cancel();
        foreach (var renderer in activeRenderers.Concat(cachedRenderers).ToList())
        {
            if (!renderer.IsAlive())
                continue;

            renderer.Dispose();
            renderer.SceneObject.Destroy();
        }

        activeRenderers.Clear();
        cachedRenderers.Clear();
    }

    internal ItemListRendererBase? FindActive(object model)
    {
        foreach (var renderer in activeRenderers)
        {
            if (renderer.IsAlive() && ReferenceEquals(renderer.GetModel(), model))
                return renderer;
        }

        return null;
    }

    private ItemListRendererBase? TakePooled(Type type)
    {
        for (var i = 0; i < cachedRenderers.Count; i++)
        {
            var renderer = cachedRenderers[i];
            if (renderer.IsAlive() && renderer.GetType() != type)
                continue;

            cachedRenderers.RemoveAt(i--);
            if (renderer.IsAlive())
                return renderer;
        }

        return null;
    }

    /// <summary>Creates a renderer. If it cannot load, this is reported and the result is null.</summary>
    private async Task<ItemListRendererBase?> Create(Type type, CancellationToken ct)
    {
        if (type.IsAbstract || !type.IsAssignableTo(typeof(ItemListRendererBase)))
        {
            Report.Error("Renderer is null! Cannot create renderer from " + type.FullName);
            return null;
        }

        var renderer = ItemListRendererBase.Create(type);
        renderer.Transform.SetParent(preRenderingRectangle, keepWorldPlacement: false);
        using var both = CancellationTokenSource.CreateLinkedTokenSource(ct, lifetime.Token);
        if (await renderer.LoadOrDestroy(both.Token))
            return renderer;

        // A renderer that was destroyed while it was loading has not failed, and others of its class may still load.
        if (renderer.IsFailed())
        {
            brokenTypes.Add(type);
            Report.Error($"The renderer {type.FullName} did not load", renderer.ResourceId);
        }

        return null;
    }

    private void ReadyRenderer(ItemListRendererBase renderer, object model)
    {
        activeRenderers.Add(renderer);
        renderer.SceneObject.SetActive(true);
        try
        {
            renderer.SetModel(model);
        }
        catch
        {
            MoveRendererToPool(renderer);
            throw;
        }
    }
}
