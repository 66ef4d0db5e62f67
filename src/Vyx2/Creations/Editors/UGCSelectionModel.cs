namespace Vyx2.Creations;

/// <summary>How far over the screen an editor's handles may reach.</summary>
public sealed class UGCSelectionModel
{
    public event Action? ModelUpdated;

    /// <summary>As a share of the screen's width.</summary>
    public float RightBoundary { get; set; } = 1f;

    public void RaiseModelUpdated() => ModelUpdated?.Invoke();
}
