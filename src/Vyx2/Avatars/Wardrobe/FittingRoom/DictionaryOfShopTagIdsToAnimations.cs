using Vyx2.Shops;

namespace Vyx2.Avatars;

/// <summary>Assigns a pose to each shop tag, in a form that a scene can store: a tag and its pose have the same index in the two lists.</summary>
[Authored]
public sealed class DictionaryOfShopTagIdsToAnimations
{
    public string[] TagIds { get; set; } = [];

    public AnimationsInOut[] Values { get; set; } = [];

    public AnimationsInOut? Find(ShopTagId tag) => Values.ElementAtOrDefault(Array.IndexOf(TagIds, $"{tag:D}"));
}
