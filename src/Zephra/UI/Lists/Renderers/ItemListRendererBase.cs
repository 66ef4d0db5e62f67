using System.Numerics;

namespace Zephra.UI;

/// <summary>
/// A row of a list or a cell of a grid, with a layout file of its own that the class names. A renderer is reused for many
/// models, so <see cref="RenderModel"/> must set everything that an earlier model may have changed.
/// </summary>
public abstract class ItemListRendererBase : UILoadable, IRenderer
{
    private readonly Action renderModel;
    private object? lastModel;

    protected ItemListRendererBase() => renderModel = RenderModel;

    /// <summary>The list that shows the renderer; null in a grid or in a pool.</summary>
    public ItemList? ItemList { get; set; }

    public virtual object? Model { get; protected set; }

    /// <summary>The preferred width divided by the height. It hides the base property, to which a layout can lock an element.</summary>
    public new virtual float AspectRatio => 1f;

    public object? GetModel() => Model;

    public Type? GetModelType() => Model?.GetType();

    public virtual bool IsModelEqual(object? modelToCompare) => ReferenceEquals(Model, modelToCompare);

    public virtual void SetModel(object model)
    {
        Unhook();
        Model = model;
        if (!Equals(model, lastModel))
            App.Events.Renew(SceneObject);
        lastModel = model;
        RenderModel();
        if (model is IUpdatableModel updatable)
            updatable.ModelUpdated += renderModel;
    }

    public virtual void Reset()
    {
        Unhook();
        (ItemList, Model) = (null, null);
    }

    /// <summary>Updates the renderer's parts from its present model.</summary>
    public virtual void RenderModel() => throw new NotImplementedException($"{GetType().Name} does not say how it shows a model.");

    /// <summary>The asset key of the renderer's layout file.</summary>
    public abstract string GetResourceId();

    public virtual void RefreshRenderer() => RenderModel();

    /// <summary>The size needed for the present model. By default it is a square as wide as the column, or as high as the row.</summary>
    public virtual Vector2 CalculateSpace(bool isVertical, RectTransform panel) => new(isVertical ? panel.Width : panel.Height);

    /// <summary>Called by views that support selection.</summary>
    public virtual void Select()
    {
    }

    public virtual void DeSelect()
    {
    }

    /// <param name="isLayoutVertical">Whether the list scrolls vertically.</param>
    /// <param name="rendererGlobalPosition">The position of the renderer along the list.</param>
    /// <param name="scrollGlobalPosition">The position along the list at which the view begins.</param>
    public virtual void SetPosition(bool isLayoutVertical, float rendererGlobalPosition, float scrollGlobalPosition)
    {
        var distance = rendererGlobalPosition - scrollGlobalPosition;
        RectTransform.AnchoredPosition = isLayoutVertical ? new Vector2(0f, -distance) : new Vector2(distance, 0f);
    }

    /// <summary>Creates a renderer at the root of the scene, so that it becomes active even if its later parent is not.</summary>
    internal static ItemListRendererBase Create(Type rendererType) =>
        (ItemListRendererBase)new SceneObject(rendererType.Name, rect: true) { Layer = LayerTable.UI }.AddComponent(rendererType);

    /// <summary>Loads a new renderer. If loading fails or is cancelled, the renderer is destroyed.</summary>
    /// <returns>Whether it has loaded.</returns>
    internal async Task<bool> LoadOrDestroy(CancellationToken ct)
    {
        Load();
        while (!IsLoaded())
        {
            // Who leaves a scene closes the renderer at once and its list at the end of the frame, which then cancels this.
            var hasEnded = !this.IsAlive() || AssetState is LoadableState.Failed or LoadableState.Destroyed;
            if (!hasEnded)
                await App.Loop.NextFrame();
            if (!hasEnded && !ct.IsCancellationRequested)
                continue;

            if (this.IsAlive())
                SceneObject.Destroy();
            ct.ThrowIfCancellationRequested();
            return false;
        }

        return true;
    }

    internal void UpdatePosition(bool isLayoutVertical, float movement) =>
        RectTransform.AnchoredPosition += isLayoutVertical ? new Vector2(0f, movement) : new Vector2(-movement, 0f);

    internal void SetSize(Vector2 size) => RectTransform.SizeDelta = size;

    internal void SetParentPanel(ItemListContentPanel panel)
    {
        SceneObject.SetActive(true);
        var rect = RectTransform;
        rect.SetParent(panel.Transform, keepWorldPlacement: false);
        rect.Pivot = rect.AnchorMin = rect.AnchorMax = Vector2.UnitY;
        rect.LocalScale = Vector3.One;
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = GetResourceId();
        var rect = RectTransform;
        rect.Position = Vector3.Zero;
        rect.Rotation = Quaternion.Identity;
        rect.SizeDelta = Vector2.One;
        GetPersistenceFromParentLoadable();
    }

    protected override void OnDisposed()
    {
        Reset();
        base.OnDisposed();
    }

    private void Unhook()
    {
        if (Model is IUpdatableModel updatable)
            updatable.ModelUpdated -= renderModel;
    }
}
