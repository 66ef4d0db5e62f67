using System.Numerics;

namespace Zephra.UI;

/// <summary>Scales down an object that fills the screen until the panel in it fits, as a wide panel would not in a square window.</summary>
public sealed class ShrinkToFit : Component
{
    /// <summary>The panel that has to fit. If it is null, the object itself is the panel and has to fit into its parent.</summary>
    public RectTransform? Panel { get; set; }

    /// <summary>Room on each side for parts that stick out of the panel.</summary>
    public float Margin { get; set; } = 32f;

    /// <summary>If the scale would have to be smaller than this, the object is hidden instead.</summary>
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
