using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <remarks>Paddings are in canvas units: left, top, right, bottom.</remarks>
public sealed class AvatarSnapshotStyleData : StyleData
{
    public ImageStyleData BackgroundStyle { get; set; } = new();

    /// <summary>The style of a frame in front of the picture.</summary>
    public ImageStyleData ForegroundStyle { get; set; } = new();

    public ImageStyleData SpinnerStyle { get; set; } = new();

    public ImageStyle? BackgroundStyleReference { get; set; }

    public ImageStyle? ForegroundStyleReference { get; set; }

    public ImageStyle? SpinnerStyleReference { get; set; }

    public bool UseReferenceBackgroundStyle { get; set; }

    public bool UseReferenceForegroundStyle { get; set; }

    public bool UseReferenceSpinnerStyle { get; set; }

    public Vector4 ForegroundPadding { get; set; }

    public Vector4 BackgroundPadding { get; set; }

    /// <summary>The share of the element's width and height that the picture takes, so that the frame covers none of it.</summary>
    public float PictureShare { get; set; } = 1f;

    public bool ShowForeground { get; set; }

    public bool ShowBackground { get; set; }

    public void PlacePicture(RectTransform picture)
    {
        picture.AnchorMin = new Vector2((1f - PictureShare) / 2f);
        picture.AnchorMax = Vector2.One - picture.AnchorMin;
        picture.SetOffsets(Vector4.Zero);
    }

    public ImageStyleData? GetBackgroundStyleData() => Choose(UseReferenceBackgroundStyle, BackgroundStyleReference, BackgroundStyle);

    public ImageStyleData? GetForegroundStyleData() => Choose(UseReferenceForegroundStyle, ForegroundStyleReference, ForegroundStyle);

    /// <summary>Null if the preferred style is missing; the element then uses <see cref="SpinnerStyle"/>.</summary>
    public ImageStyleData? GetSpinnerStyleData() => Choose(UseReferenceSpinnerStyle, SpinnerStyleReference, SpinnerStyle);
}
