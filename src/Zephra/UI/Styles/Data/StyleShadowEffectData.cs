/*
 * Stores the distances and color of a shadow, half-transparent black unless set.
 */
namespace Zephra.UI;

public sealed class StyleShadowEffectData : StyleData
{
    public float DistanceX { get; set; }

    public float DistanceY { get; set; }

    public Color Color { get; set; } = Color.Black.WithAlpha(0.5f);
}
