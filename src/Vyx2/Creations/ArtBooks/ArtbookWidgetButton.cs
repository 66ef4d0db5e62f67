using Engine.UI;

namespace Vyx2.Creations;

/// <summary>A clickable area over a link on a page.</summary>
public sealed class ArtbookWidgetButton : Component
{
    public RectTransform Rectangle { get; set; } = null!;

    public Button Button { get; set; } = null!;
}
