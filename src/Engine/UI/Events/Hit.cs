using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>Something that lies below a point of the screen.</summary>
public readonly record struct Hit(SceneObject Object)
{
    /// <summary>The camera that shows the object; none for an overlay.</summary>
    public Camera? Camera { get; init; }

    /// <summary>Along the ray from the camera's near plane; 0 for an overlay.</summary>
    public float Distance { get; init; }

    public Vector3 Point { get; init; }

    /// <summary>Whether this is a graphic of a canvas rather than a thing in the world.</summary>
    public bool IsUI { get; init; }

    public int SortingRank { get; init; }

    public int SortingOrder { get; init; }

    /// <summary>Distance along the view of the renderer that the object belongs to.</summary>
    public float Depth { get; init; }

    /// <summary>The hierarchy places of that renderer and of the object.</summary>
    internal (int Renderer, int Object) Place { get; init; }

    /// <summary>Orders hits from front to back, the reverse of the order of drawing.</summary>
    internal static int Compare(Hit a, Hit b)
    {
        var order = Nearness(b.Camera).CompareTo(Nearness(a.Camera));
        if (order == 0)
            order = b.SortingRank.CompareTo(a.SortingRank);
        if (order == 0)
            order = b.SortingOrder.CompareTo(a.SortingOrder);
        if (order == 0)
            order = a.Depth.CompareTo(b.Depth);
        return order != 0 ? order : b.Place.CompareTo(a.Place);
    }

    private static float Nearness(Camera? camera) => camera?.Depth ?? float.PositiveInfinity;
}
