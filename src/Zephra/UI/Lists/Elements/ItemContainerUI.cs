using System.Diagnostics.CodeAnalysis;

namespace Zephra.UI;

/// <summary>Shows a few models without scrolling. They are added one at a time.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public sealed class ItemContainerUI : UIBase
{
    public const string TypeName = "item-container";
    public const string RendererNameKey = "renderer";

    private readonly Dictionary<object, CancellationTokenSource> renderersInCreation = [];
    private ItemListRenderersCache? renderersCache;
    private Type? rendererType;

    /// <summary>The class of the renderers, as named in the layout file.</summary>
    public string? ItemRendererName { get; private set; }

    public override string GetTypeName() => TypeName;

    public override void Generate()
    {
    }

    /// <param name="model">The model. It must not be in the process of being added already.</param>
    /// <param name="createAsLayoutElement">Whether the layout group of the container places the renderer.</param>
    /// <param name="ct">Cancels the creation, as <see cref="RemoveItem"/> does.</param>
    public async Task AddItem(object model, bool createAsLayoutElement, CancellationToken ct = default)
    {
        var cache = renderersCache ?? throw new InvalidOperationException($"{this} has no item renderer.");
        using var source = CancellationTokenSource.CreateLinkedTokenSource(ct);
        renderersInCreation.Add(model, source);
        try
        {
            var renderer = await cache.GetRenderer(model, source.Token);
            if (createAsLayoutElement && renderer is not null)
                renderer.GetOrAdd<ZepLayoutElement>();
        }
        finally
        {
            // The model may have been removed and added again meanwhile.
            if (renderersInCreation.GetValueOrDefault(model) == source)
                renderersInCreation.Remove(model);
        }
    }

    /// <returns>False if the container does not have the model.</returns>
    public bool RemoveItem(object model)
    {
        if (renderersInCreation.Remove(model, out var creation))
        {
            creation.Cancel();
            return true;
        }

        return renderersCache?.FindActive(model) is { } renderer && renderersCache.MoveRendererToPool(renderer);
    }

    public bool ItemAlreadyAdded(object model) => renderersInCreation.ContainsKey(model) || renderersCache?.FindActive(model) is not null;

    public bool TryGetItemRendererForModel(object model, [NotNullWhen(true)] out ItemListRendererBase? renderer) =>
        (renderer = renderersCache?.FindActive(model)) is not null;

    protected override void OnSetPropertiesFromData(Dictionary<string, object?> data)
    {
        base.OnSetPropertiesFromData(data);
        if (data.TryGetValue(RendererNameKey, out var name))
            ItemRendererName = name as string;

        if (RendererClasses.Find(ItemRendererName) is not { } type)
        {
            Report.Error("Item renderer is not defined", $"{ParentUILoadable?.ResourceId}: {Name} [{InstanceId}]");
            return;
        }

        if (type == rendererType)
            return;

        rendererType = type;
        renderersCache?.Destroy();
        renderersCache = new ItemListRenderersCache(type, RectTransform);
    }

    protected override void OnToData(Dictionary<string, object?> data)
    {
        base.OnToData(data);
        data.Add(RendererNameKey, ItemRendererName);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        renderersCache?.Destroy();
    }
}
