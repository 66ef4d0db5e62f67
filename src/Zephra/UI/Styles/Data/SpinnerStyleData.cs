/*
 * Holds the image style of a spinner, embedded or referenced. The getter returns null if the
 * reference is preferred but missing, so callers need a fallback.
 */
namespace Zephra.UI;

public sealed class SpinnerStyleData : StyleData
{
    /// <summary>The style of the turning picture.</summary>
    public ImageStyleData BackgroundStyle { get; set; } = new();

    public ImageStyle? BackgroundStyleReference { get; set; }

    public bool UseReferenceBackgroundStyle { get; set; }

    public ImageStyleData? GetSpinnerStyleData() => Choose(UseReferenceBackgroundStyle, BackgroundStyleReference, BackgroundStyle);
}
