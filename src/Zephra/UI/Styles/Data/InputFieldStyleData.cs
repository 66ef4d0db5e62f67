using System.Numerics;

namespace Zephra.UI;

public sealed class InputFieldStyleData : StyleData
{
    public TextStyle? InputTextStyleReference { get; set; }

    /// <summary>The style of the placeholder, which is shown while the field is empty.</summary>
    public TextStyle? DefaultTextStyleReference { get; set; }

    public TextStyleData InputTextStyle { get; set; } = new();

    public TextStyleData DefaultTextStyle { get; set; } = new();

    public ImageStyle? BackgroundStyleReference { get; set; }

    public ImageStyleData BackgroundStyle { get; set; } = new();

    /// <summary>Free space around the text, as fractions of the field: left, right, top, bottom.</summary>
    public Vector4 Padding { get; set; } = InputFieldStyle.DefaultPadding;

    public bool UseInputTextStyleReference { get; set; } = true;

    public bool UseDefaultTextStyleReference { get; set; } = true;

    public bool UseBackgroundStyleReference { get; set; }

    public ImageStyleData? GetBackgroundStyleData() => Choose(UseBackgroundStyleReference, BackgroundStyleReference, BackgroundStyle);

    public TextStyleData? GetTextStyleData() => Choose(UseInputTextStyleReference, InputTextStyleReference, InputTextStyle);

    public TextStyleData? GetPlaceholderStyleData() => Choose(UseDefaultTextStyleReference, DefaultTextStyleReference, DefaultTextStyle);
}
