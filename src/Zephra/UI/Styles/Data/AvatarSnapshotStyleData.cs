using System.Numerics;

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

    public bool ShowForeground { get; set; }

    public bool ShowBackground { get; set; }

    public ImageStyleData? GetBackgroundStyleData() => Choose(UseReferenceBackgroundStyle, BackgroundStyleReference, BackgroundStyle);

    public ImageStyleData? GetForegroundStyleData() => Choose(UseReferenceForegroundStyle, ForegroundStyleReference, ForegroundStyle);

    /// <summary>Null if the preferred style is missing; the element then uses <see cref="SpinnerStyle"/>.</summary>
    public ImageStyleData? GetSpinnerStyleData() => Choose(UseReferenceSpinnerStyle, SpinnerStyleReference, SpinnerStyle);
}
