/*
 * Holds the look of an image: its sprite, color and scaling, and three optional effects. Each
 * effect has embedded settings, a reference to a shared style, a flag that enables it and one that
 * prefers the reference. These are stored side by side without being resolved here, so whoever
 * applies the style must combine them. Only the texture has a getter that makes the choice.
 */
using Engine.UI;
using Zephra.Assets;

namespace Zephra.UI;

public sealed class ImageStyleData : StyleData
{
    public Color Color { get; set; } = Color.White;

    public ImageType ImageType { get; set; }

    public float PixelsPerUnitMultiplier { get; set; } = 1f;

    public string? TextureKey { get; set; }

    /// <summary>Takes precedence over <see cref="TextureKey"/>.</summary>
    public SpriteReference? TextureReference { get; set; }

    /// <summary>Whether only the middle of the sprite is stretched, between two ends that keep their proportions.</summary>
    public bool IsThreeSlice { get; set; }

    public bool PreserveAspectRatio { get; set; }

    public StyleShadowEffect? ReferenceShadow { get; set; }

    public StyleOutlineEffect? ReferenceOutline { get; set; }

    public StyleTextureShadowEffect? ReferenceTextureShadow { get; set; }

    public StyleShadowEffectData Shadow { get; set; } = new();

    public StyleOutlineEffectData Outline { get; set; } = new();

    public StyleTextureShadowEffectData TextureShadow { get; set; } = new();

    public bool EnableShadow { get; set; }

    public bool EnableOutline { get; set; }

    public bool EnableTextureShadow { get; set; }

    public bool UseReferenceShadow { get; set; }

    public bool UseReferenceOutline { get; set; }

    public bool UseReferenceTextureShadow { get; set; }

    /// <summary>
    /// A reference with a null or empty RuntimeKey counts as not set, so TextureKey is used
    /// instead; the result is null if that is null too.
    /// </summary>
    public string? GetTextureKey() => TextureReference?.RuntimeKey is { Length: > 0 } key ? key : TextureKey;
}
