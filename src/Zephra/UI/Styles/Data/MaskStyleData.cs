/*
 * Holds the image style of a mask, embedded or referenced; the getter returns null if a preferred
 * reference is missing.
 */
namespace Zephra.UI;

public sealed class MaskStyleData : StyleData
{
    public ImageStyleData ImageStyle { get; set; } = new();

    public ImageStyle? ImageStyleReference { get; set; }

    public bool UseReferenceImageStyle { get; set; }

    public ImageStyleData? GetImageStyleData() => Choose(UseReferenceImageStyle, ImageStyleReference, ImageStyle);
}
