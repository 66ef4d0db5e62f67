using System.Numerics;

namespace Engine.Drawing;

/// <summary>A component that cameras can see. Each camera sorts all its renderers, including canvases, in one list.</summary>
public abstract class Renderer : Component
{
    private string sortingLayer = "Default";
    private int sortingOrder;
    private int? sortingRank;

    /// <summary>The layer that determines the order of drawing first of all; see <see cref="RuntimeOptions.SortingLayers"/>.</summary>
    public string SortingLayer
    {
        get => sortingLayer;
        set
        {
            if (Change(ref sortingLayer, value))
                sortingRank = null;
        }
    }

    public int SortingOrder
    {
        get => sortingOrder;
        set => Change(ref sortingOrder, value);
    }

    /// <summary>The box in the world that contains everything the renderer draws, even while it is disabled.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>The point whose distance to the camera determines the order among renderers with the same layer and order.</summary>
    public virtual Vector3 SortPoint => Transform.Position;

    /// <summary>The number of vertical strips, from left to right, that are sorted independently.</summary>
    internal virtual int StripCount => 1;

    internal int SortingRank => sortingRank ??= App.Layers.SortingRank(sortingLayer);

    /// <summary>The position among all renderers in the order of the hierarchy. It decides if everything else is equal.</summary>
    internal int HierarchyOrder { get; set; }

    internal int StageSlot { get; set; }

    /// <summary>Whether the given camera shows this renderer, apart from the choice of layers.</summary>
    internal virtual bool IsSeenBy(Camera camera) => true;

    internal virtual Vector3 SortPointOf(int strip) => SortPoint;

    /// <summary>Draws some neighbouring strips. No other renderer has to be drawn between them.</summary>
    internal virtual void DrawStrips(DrawContext context, int first, int last) => Draw(context);

    protected internal abstract void Draw(DrawContext context);

    protected static void MarkChanged() => App.Current?.Stage.MarkChanged();

    /// <summary>Stores a value that affects the picture, and requests a new frame. Returns false if the value is unchanged.</summary>
    protected static bool Change<T>(ref T place, T value)
    {
        if (EqualityComparer<T>.Default.Equals(place, value))
            return false;

        place = value;
        MarkChanged();
        return true;
    }

    protected override void OnEnabled() => App.Stage.Add(this);

    protected override void OnDisabled() => App.Stage.Remove(this);
}
