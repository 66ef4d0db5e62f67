using Engine.UI;

namespace Vyx2.Creations;

/// <summary>Lies over a link of a page and can be clicked.</summary>
public sealed class ArtbookWidgetButton : Component
{
    public RectTransform Rectangle { get; set; } = null!;

    public Button Button { get; set; } = null!;
}
