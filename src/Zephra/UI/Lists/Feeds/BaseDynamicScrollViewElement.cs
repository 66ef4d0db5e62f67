using System.Numerics;

namespace Zephra.UI;

/// <summary>A line of a feed. Its renderer comes from a pool that the feed's lines share.</summary>
public abstract class BaseDynamicScrollViewElement<TElementRenderer>(ObjectPool<TElementRenderer> objectPool) : IDynamicScrollViewElement
    where TElementRenderer : Component, IPooledObject
{
    private const int Decimals = 2;

    private Vector2? size;

    public bool IsShown => Renderer is not null;

    public virtual Vector2 Size => size ?? Vector2.Zero;

    /// <summary>Derived classes set it when the content has changed its height.</summary>
    public virtual bool NeedsResizing { get; protected set; }

    public virtual bool HasSize => size.HasValue;

    public virtual Rect VirtualOverlapRect => new(VirtualPosition - new Vector2(0f, Size.Y), Size);

    public virtual Vector2 VirtualPosition { get; set; }

    protected TElementRenderer? Renderer { get; private set; }

    public virtual void Show()
    {
        if (Renderer is not null)
            return;

        Renderer = objectPool.Get();
        OnSetupRenderer();
    }

    public virtual void Hide()
    {
        if (Renderer is null)
            return;

        OnBeforeRecycleRenderer();
        ReleaseRenderer();
    }

    public virtual void SetPosition(Vector2 position)
    {
        if (!Renderer.IsAlive())
            Log.Warning("SetPosition should not be called on Hidden element: " + GetDebugElementIdentifier());
        else if (Renderer.Transform is RectTransform rect)
            rect.AnchoredPosition = position;
    }

    public virtual void CalculateSize()
    {
        if (Renderer?.Transform is RectTransform rect)
        {
            App.Layout.RebuildNow(rect);
            var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            Include(rect, rect, ref min, ref max);

            // The conversion through world coordinates leaves rounding errors, which would add up over the lines.
            size = new Vector2(MathF.Round(max.X - min.X, Decimals), MathF.Round(max.Y - min.Y, Decimals));
        }

        NeedsResizing = false;
    }

    public virtual void Initialize(Vector2 virtualPositionForNewElement)
    {
        size = null;
        VirtualPosition = virtualPositionForNewElement;
    }

    public virtual void Dispose() => ReleaseRenderer();

    /// <summary>Called when the line has received a renderer.</summary>
    protected virtual void OnSetupRenderer()
    {
    }

    protected virtual void OnBeforeRecycleRenderer()
    {
    }

    /// <summary>Returns a text that identifies the line in warnings.</summary>
    protected abstract string GetDebugElementIdentifier();

    /// <summary>Extends a box until it contains a rectangle and its children, in the coordinates of the root.</summary>
    private static void Include(RectTransform root, RectTransform rect, ref Vector2 min, ref Vector2 max)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        foreach (var corner in corners)
        {
            var point = root.WorldToLocalPoint(corner);
            (min, max) = (Vector2.Min(min, new Vector2(point.X, point.Y)), Vector2.Max(max, new Vector2(point.X, point.Y)));
        }

        foreach (var child in rect.Children)
        {
            if (child is RectTransform inner && child.SceneObject.ActiveSelf)
                Include(root, inner, ref min, ref max);
        }
    }

    private void ReleaseRenderer()
    {
        // The renderer may have been destroyed together with the feed.
        if (Renderer.IsAlive())
            objectPool.Release(Renderer);
        Renderer = null;
    }
}
