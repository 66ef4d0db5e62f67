using System.Numerics;

namespace Zephra.UI;

/// <summary>Scales an object that fills the screen down until a panel near its middle fits, as a wide one does not in a square window.</summary>
public sealed class ShrinkToFit : Component
{
    /// <summary>Without one the object is the panel itself, and fits into its parent.</summary>
    public RectTransform? Panel { get; set; }

    /// <summary>For what sticks out of the panel, on each side.</summary>
    public float Margin { get; set; } = 32f;

    /// <summary>A panel that would have to be smaller than this is left out.</summary>
    public float LeastScale { get; set; }

    protected override void OnLateFrame()
    {
        var (panel, room) = Panel is null ? (RectTransform, Transform.Parent as RectTransform ?? RectTransform) : (Panel, RectTransform);
        var needed = panel.SizeDelta + 2f * (Vector2.Abs(panel.AnchoredPosition) + new Vector2(Margin));
        var scale = Math.Min(1f, Math.Min(room.Width / needed.X, room.Height / needed.Y));
        if (LeastScale > 0f && scale < LeastScale)
            scale = 0f;
        else if (scale <= 0f)
            return;
        if (scale != Transform.LocalScale.X)
            Transform.LocalScale = new Vector3(scale, scale, 1f);
    }
}
