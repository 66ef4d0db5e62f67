/*
 * Describes an item by its sprite, colour and price tag switch; it starts at the origin,
 * unrotated, at scale one.
 */
using System.Numerics;

namespace Zephra.Creations;

public sealed class InWorldShopItemModel(string? spriteKey, bool showPriceTag, Color spriteColor)
    : TransformUgcItemModel(Vector3.Zero, Quaternion.Identity, Vector3.One)
{
    public string? SpriteKey = spriteKey;
    public bool ShowPriceTag = showPriceTag;
    public Color SpriteColor = spriteColor;
}
