/*
 * Chooses cells by two questions: whether the item is music, and whether it is owned.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class MyHomeShopItemRendererFactory : ShopRendererFactory
{
    /// <summary>
    /// Music is matched first, so the general case cannot give it an animation cell.
    /// </summary>
    public override Type GetRendererTypeBasedOnModel(object? model) => model switch
    {
        MusicItemRelation music => music.IsOwned() ? typeof(MyHomeMusicInventoryItemRendererLoadable) : typeof(MyHomeMusicShopItemRendererLoadable),
        VYXItemRelation item => item.IsOwned() ? typeof(AnimationInventoryItemRendererLoadable) : typeof(AnimationShopItemRendererLoadable),
        _ => base.GetRendererTypeBasedOnModel(model),
    };
}
