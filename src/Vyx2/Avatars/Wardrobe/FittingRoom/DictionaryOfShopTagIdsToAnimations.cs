using Vyx2.Shops;

namespace Vyx2.Avatars;

/// <summary>A map that a scene can hold: each tag with the pose at the same place in the other list.</summary>
[Authored]
public sealed class DictionaryOfShopTagIdsToAnimations
{
    public string[] TagIds { get; set; } = [];

    public AnimationsInOut[] Values { get; set; } = [];

    public AnimationsInOut? Find(ShopTagId tag) => Values.ElementAtOrDefault(Array.IndexOf(TagIds, $"{tag:D}"));
}
