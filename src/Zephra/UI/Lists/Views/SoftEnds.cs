using System.Numerics;
using Engine.Drawing;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Fades the content of a scroll view at those edges beyond which there is more of it.</summary>
public sealed class SoftEnds : Component
{
    private const float Length = 48f;

    private ScrollView scroll = null!;
    private Image before = null!;
    private Image after = null!;

    /// <summary>The colour of the background behind the content.</summary>
    public Color Color { get; set; } = Color.FromBytes(0xFF, 0xFD, 0xF9);

    private bool IsSideways => scroll is { Horizontal: true, Vertical: false };

    protected override void OnStarted()
    {
        scroll = this.Get<ScrollView>()!;
        (before, after) = IsSideways
            ? (AddFade("Fade left", new Vector2(0f, 0.5f), 90f), AddFade("Fade right", new Vector2(1f, 0.5f), -90f))
            : (AddFade("Fade above", new Vector2(0.5f, 1f), 0f), AddFade("Fade below", new Vector2(0.5f, 0f), 180f));
    }

    protected override void OnLateFrame()
    {
        if (scroll.Content is not { } content)
            return;

        var (hidden, rest) = IsSideways
            ? (-content.AnchoredPosition.X, content.Width - scroll.Viewport.Width)
            : (content.AnchoredPosition.Y, content.Height - scroll.Viewport.Height);
        Show(before, hidden);
        Show(after, rest - hidden);
    }

    private void Show(Image fade, float length)
    {
        fade.RectTransform.SizeDelta = new Vector2(IsSideways ? scroll.Viewport.Height : scroll.Viewport.Width, Length);
        var color = Color with { A = Math.Clamp(length / Length, 0f, 1f) };
        if (fade.Color != color)
            fade.Color = color;
    }

    private Image AddFade(string name, Vector2 edge, float turn)
    {
        var fade = new SceneObject(name, scroll.Viewport, rect: true) { Layer = SceneObject.Layer }.AddComponent<Image>();
        fade.Sprite = App.Resources.Load<Sprite>("art/panels/soft_end");
        fade.TakesHits = false;
        fade.Color = Color.Clear;
        var rect = fade.RectTransform;
        rect.AnchorMin = edge;
        rect.AnchorMax = edge;
        rect.Pivot = new Vector2(0.5f, 1f);
        (rect.AnchoredPosition, rect.LocalEuler) = (Vector2.Zero, new Vector3(0f, 0f, turn));
        return fade;
    }
}
