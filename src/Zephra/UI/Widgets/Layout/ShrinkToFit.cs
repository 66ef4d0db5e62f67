using System.Numerics;

namespace Zephra.UI;

/// <summary>Scales an object that fills the screen down until a panel near its middle fits, as a wide one does not in a square window.</summary>
public sealed class ShrinkToFit : Component
{
    public RectTransform Panel { get; set; } = null!;

    /// <summary>For what sticks out of the panel, on each side.</summary>
    public float Margin { get; set; } = 32f;

    protected override void OnLateFrame()
    {
        var needed = Panel.SizeDelta + 2f * (Vector2.Abs(Panel.AnchoredPosition) + new Vector2(Margin));
        var scale = Math.Min(1f, Math.Min(RectTransform.Width / needed.X, RectTransform.Height / needed.Y));
        if (scale > 0f && scale != Transform.LocalScale.X)
            Transform.LocalScale = new Vector3(scale, scale, 1f);
    }
}
