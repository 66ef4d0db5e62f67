/*
 * Holds the look of a text bubble. The background is embedded only, while the text prefers a
 * reference by default, so GetTextStyleData returns null until one is set or the flag is cleared.
 */
using Engine.UI;

namespace Zephra.UI;

public sealed class TextBubbleStyleData : StyleData
{
    public TextStyle? TextStyleReference { get; set; }

    public TextStyleData TextStyleData { get; set; } = new();

    public ImageStyleData BackgroundStyle { get; set; } = new();

    /// <summary>Units between the bubble's edge and its text.</summary>
    public Padding Padding { get; set; }

    public bool UseTextStyleReference { get; set; } = true;

    public TextStyleData? GetTextStyleData() => Choose(UseTextStyleReference, TextStyleReference, TextStyleData);
}
