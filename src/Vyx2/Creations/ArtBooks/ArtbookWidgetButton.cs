using System.Numerics;
using Engine.Drawing;
using Engine.UI;

namespace Vyx2.Creations;

/// <summary>A clickable area over a link on a page.</summary>
public sealed class ArtbookWidgetButton : Component, IHitFilter
{
    public RectTransform Rectangle { get; set; } = null!;

    public Button Button { get; set; } = null!;

    /// <summary>Where the page is shown. Beyond its edges, the link cannot be clicked, or a large one would take the place of all buttons.</summary>
    [NotAuthored]
    public RectTransform? Picture { get; set; }

    public bool Accepts(Vector2 screenPoint, Camera? camera) => !Picture.IsAlive() || ScreenPoint.IsInside(Picture, screenPoint, camera);
}
