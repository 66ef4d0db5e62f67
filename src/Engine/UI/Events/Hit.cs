using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>An object at a point of the screen.</summary>
public readonly record struct Hit(SceneObject Object)
{
    /// <summary>The camera that shows the object; null for an overlay.</summary>
    public Camera? Camera { get; init; }

    /// <summary>The distance from the camera's near plane along the ray; 0 for an overlay.</summary>
    public float Distance { get; init; }

    public Vector3 Point { get; init; }

    /// <summary>Whether the object is a graphic on a canvas; otherwise it is a thing in the world.</summary>
    public bool IsUI { get; init; }

    public int SortingRank { get; init; }

    public int SortingOrder { get; init; }

    /// <summary>The distance of the object's renderer along the view direction.</summary>
    public float Depth { get; init; }

    /// <summary>The positions of that renderer and of the object in the order of the hierarchy.</summary>
    internal (int Renderer, int Object) Place { get; init; }

    /// <summary>Sorts hits from front to back, which is the reverse of the order of drawing.</summary>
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
