using System.Numerics;

namespace Engine.Drawing;

/// <summary>Something that cameras see. All renderers of a camera, canvases included, are sorted in one list.</summary>
public abstract class Renderer : Component
{
    private string sortingLayer = "Default";
    private int sortingOrder;
    private int? sortingRank;

    /// <summary>Compared before anything else; see <see cref="RuntimeOptions.SortingLayers"/>.</summary>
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

    /// <summary>The box in the world that holds the present picture, also of a renderer that is switched off.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>The point whose distance decides between renderers of the same layer and order.</summary>
    public virtual Vector3 SortPoint => Transform.Position;

    /// <summary>Into how many upright strips it is cut, from left to right, that are sorted each by itself.</summary>
    internal virtual int StripCount => 1;

    internal int SortingRank => sortingRank ??= App.Layers.SortingRank(sortingLayer);

    /// <summary>The place among all renderers in hierarchy order; decides where nothing else does.</summary>
    internal int HierarchyOrder { get; set; }

    internal int StageSlot { get; set; }

    /// <summary>Whether the given camera shows this renderer, its layer apart.</summary>
    internal virtual bool IsSeenBy(Camera camera) => true;

    internal virtual Vector3 SortPointOf(int strip) => SortPoint;

    /// <summary>Draws strips that lie side by side, and between which nothing else is sorted.</summary>
    internal virtual void DrawStrips(DrawContext context, int first, int last) => Draw(context);

    protected internal abstract void Draw(DrawContext context);

    protected static void MarkChanged() => App.Current?.Stage.MarkChanged();

    /// <summary>Stores a value that can be seen; false where it is the one that is there.</summary>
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
