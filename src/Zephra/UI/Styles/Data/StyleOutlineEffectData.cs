/*
 * Stores the distances and color of an outline, white unless set.
 */
namespace Zephra.UI;

public sealed class StyleOutlineEffectData : StyleData
{
    public float DistanceX { get; set; }

    public float DistanceY { get; set; }

    public Color Color { get; set; } = Color.White;
}
