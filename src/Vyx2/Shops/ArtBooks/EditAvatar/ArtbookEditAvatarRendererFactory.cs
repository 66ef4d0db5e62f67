using Vyx2.Avatars;
using Vyx2.Creations;
using Zephra.Creations;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Chooses the cells of what an avatar on a page can wear and do.</summary>
public sealed class ArtbookEditAvatarRendererFactory : ShopRendererFactory
{
    public override Type GetRendererTypeBasedOnModel(object? model) => model switch
    {
        UGCItemListModel { UGCItemData.Type: UGCTypeStrings.Looks } => typeof(LooksUgcRenderer),
        VYXItemRelation item when item.HasTagId(ItemTags.Garment) || item.HasTagId(ItemTags.Body) => ArtbookEditClothesRendererFactory.GetRendererTypeBasedOnModel(item),
        _ => ArtbookEditAnimationsRendererFactory.GetRendererTypeBasedOnModel(model) ?? base.GetRendererTypeBasedOnModel(model),
    };
}
