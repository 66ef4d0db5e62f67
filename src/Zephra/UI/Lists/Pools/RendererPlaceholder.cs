namespace Zephra.UI;

/// <summary>Stands in for a renderer and shows nothing.</summary>
public sealed class RendererPlaceholder : Component, IRenderer
{
    public float AspectRatio => 1f;

    public void SetModel(object model)
    {
    }

    public bool IsModelEqual(object? modelToCompare) => false;

    public void Reset()
    {
    }
}
