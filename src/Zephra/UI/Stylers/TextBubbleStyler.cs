using Engine.UI;

namespace Zephra.UI;

public sealed class TextBubbleStyler : BaseStyler<TextBubbleStyleData>
{
    [Authored]
    private ImageStyler? Background { get; set; }

    [Authored]
    private TextStyler? Text { get; set; }

    /// <summary>The layout group that gets the style's padding; by default the one on the same object.</summary>
    [Authored]
    private LineGroup? PaddingLayout { get; set; }

    protected override void ApplyStyleData(TextBubbleStyleData data)
    {
        if (Background.IsAlive())
            Background.StyleData = data.BackgroundStyle;
        if (Text.IsAlive())
            Text.StyleData = data.GetTextStyleData();
        if ((PaddingLayout.OrNull() ?? SceneObject.Get<LineGroup>()) is { } layout)
            layout.Padding = data.Padding;
    }
}
