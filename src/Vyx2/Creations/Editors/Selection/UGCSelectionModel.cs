using System.Numerics;

namespace Vyx2.Creations;

/// <summary>The part of an editor's view in which buttons may stand, as shares of the view, measured from its lower-left corner.</summary>
public sealed class UGCSelectionModel
{
    /// <summary>Raised by the code that has changed a boundary.</summary>
    public event Action? ModelUpdated;

    public float TopBoundary { get; set; } = 0.9f;

    public float BottomBoundary { get; set; }

    public float LeftBoundary { get; set; }

    public float RightBoundary { get; set; } = 1f;

    public void RaiseModelUpdated() => ModelUpdated?.Invoke();

    public bool IsOutOfView(Vector3 viewportPoint) =>
        viewportPoint.Y > TopBoundary || viewportPoint.Y < BottomBoundary || viewportPoint.X < LeftBoundary || viewportPoint.X > RightBoundary;
}
