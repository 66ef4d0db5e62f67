using System.Numerics;
using Engine.Drawing;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Lets the rows of a scroll view fade at its upper and lower edge while more of them follow there.</summary>
public sealed class SoftEnds : Component
{
    private const float Length = 48f;

    private ScrollView scroll = null!;
    private Image above = null!;
    private Image below = null!;

    /// <summary>That of the ground on which the rows lie.</summary>
    public Color Color { get; set; } = Color.FromBytes(0xFF, 0xFD, 0xF9);

    protected override void OnStarted()
    {
        scroll = this.Get<ScrollView>()!;
        (above, below) = (AddFade("Fade above", 1f), AddFade("Fade below", 0f));
        below.Transform.LocalScale = new Vector3(1f, -1f, 1f);
    }

    protected override void OnLateFrame()
    {
        if (scroll.Content is not { } content)
            return;

        var hidden = content.AnchoredPosition.Y;
        Show(above, hidden);
        Show(below, content.Height - scroll.Viewport.Height - hidden);
    }

    private void Show(Image fade, float length)
    {
        var color = Color with { A = Math.Clamp(length / Length, 0f, 1f) };
        if (fade.Color != color)
            fade.Color = color;
    }

    private Image AddFade(string name, float edge)
    {
        var fade = new SceneObject(name, scroll.Viewport, rect: true) { Layer = SceneObject.Layer }.AddComponent<Image>();
        (fade.Sprite, fade.TakesHits, fade.Color) = (App.Resources.Load<Sprite>("art/panels/soft_end"), false, Color.Clear);
        var rect = fade.RectTransform;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new Vector2(0f, edge), new Vector2(1f, edge), new Vector2(0.5f, 1f));
        (rect.AnchoredPosition, rect.SizeDelta) = (Vector2.Zero, new Vector2(0f, Length));
        return fade;
    }
}
