/*
 * Holds the look of a toggle: background, icon, and the place and style of its text. Background
 * and icon can be embedded or referenced, and their getters return null if a preferred reference
 * is missing. The text has no embedded settings, only a reference that may be null.
 */
using System.Numerics;

namespace Zephra.UI;

public sealed class ToggleStyleData : StyleData
{
    public bool ShowIcon { get; set; }

    public ImageStyleData BackgroundStyle { get; set; } = new();

    public ImageStyleData IconStyle { get; set; } = new();

    /// <summary>Fractions of the toggle: left, right, top, bottom.</summary>
    public Vector4 TextPadding { get; set; }

    public ImageStyle? BackgroundStyleReference { get; set; }

    public ImageStyle? IconStyleReference { get; set; }

    public TextStyle? TextStyleReference { get; set; }

    public bool UseReferenceBackgroundStyle { get; set; }

    public bool UseReferenceIconStyle { get; set; }

    public ImageStyleData? GetBackgroundStyleData() => Choose(UseReferenceBackgroundStyle, BackgroundStyleReference, BackgroundStyle);

    public ImageStyleData? GetIconStyleData() => Choose(UseReferenceIconStyle, IconStyleReference, IconStyle);
}
