using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <summary>A shadow that is a separate picture behind an image.</summary>
public sealed class StyleTextureShadowEffectData : StyleData
{
    public Color Color { get; set; } = Color.Black.WithAlpha(0.5f);

    public string? TextureKey { get; set; }

    public ImageType ImageType { get; set; }

    public bool PreserveAspectRatio { get; set; }

    /// <summary>Units between the shadow's edges and the element's: left, top, right, bottom.</summary>
    public Vector4 Offset { get; set; }
}
