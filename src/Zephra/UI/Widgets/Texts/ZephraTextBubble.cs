using System.Numerics;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>A text in a template, with a background that is as large as the text needs.</summary>
public sealed class ZephraTextBubble : Component
{
    [Authored]
    public RectTransform Background { get; private set; } = null!;

    [Authored]
    public TemplateLocalize LocalizedText { get; private set; } = null!;

    [Authored]
    private Vector2 MinSize { get; set; }

    [Authored]
    private Margins Margin { get; set; }

    public void SetText(string text)
    {
        // Bubbles are reused. Without this, a change of language would bring back the text of the key shown before.
        LocalizedText.Key = null;
        LocalizedText.SetValue(text);
        UpdateTextBackgroundSize(forceUpdate: true);
    }

    public void SetLocalizedTextKey(string key, params object?[]? formatArgs)
    {
        LocalizedText.SetKeyAndFormat(key, formatArgs);
        UpdateTextBackgroundSize(forceUpdate: true);
    }

    public void Clear()
    {
        LocalizedText.SetValue("");
        Background.SizeDelta = Vector2.Zero;
    }

    /// <summary>Fits the background to the text. Returns whether anything had to change.</summary>
    public bool UpdateTextBackgroundSize(bool forceUpdate)
    {
        var text = LocalizedText.Text!;
        text.RectTransform.SetSize(1, text.GetPreferredSize(text.RectTransform.Width, float.MaxValue).Y);
        text.ForceRebuild();
        var size = Vector2.Max(text.RenderedBounds.Size, MinSize) + Margin.Size;
        if (!forceUpdate && Background.SizeDelta == size && text.RectTransform.AnchoredPosition == Margin.Position)
            return false;

        Background.SizeDelta = size;
        text.RectTransform.AnchoredPosition = Margin.Position;
        return true;
    }

    /// <summary>Space between the edges of the background and the text.</summary>
    public record struct Margins(float Left, float Right, float Top, float Bottom)
    {
        public readonly Vector2 Size => new(Left + Right, Top + Bottom);

        public readonly Vector2 Position => new(Left, -Top);
    }
}
