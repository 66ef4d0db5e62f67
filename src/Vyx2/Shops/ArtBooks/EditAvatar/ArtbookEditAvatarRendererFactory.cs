using Vyx2.Avatars;
using Vyx2.Creations;
using Zephra.Creations;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Chooses the type of cell for clothes, animations and other items for an avatar on a page.</summary>
public sealed class ArtbookEditAvatarRendererFactory : ShopRendererFactory
{
    public override Type GetRendererTypeBasedOnModel(object? model) => model switch
    {
        UGCItemListModel { UGCItemData.Type: UGCTypeStrings.Looks } => typeof(LooksUgcRenderer),
        VYXItemRelation item when item.HasTagId(ItemTags.Garment) || item.HasTagId(ItemTags.Body) => ArtbookEditClothesRendererFactory.GetRendererTypeBasedOnModel(item),
        _ => ArtbookEditAnimationsRendererFactory.GetRendererTypeBasedOnModel(model) ?? base.GetRendererTypeBasedOnModel(model),
    };
}
