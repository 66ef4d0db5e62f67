using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>A cell for what is bought for somebody else: it says for whom the item is, and a click does not try it on.</summary>
public sealed class UnownedShopItemRendererWithGenderIcon : UnownedShopItemRenderer
{
    private UIBase girlImage = null!;
    private UIBase boyImage = null!;

    public override void RenderModel()
    {
        base.RenderModel();
        var (isForGirls, isForBoys) = (GetItemRelation()?.HasTagId(ItemTags.Girl) == true, GetItemRelation()?.HasTagId(ItemTags.Boy) == true);
        girlImage.SceneObject.SetActive(isForGirls && !isForBoys);
        boyImage.SceneObject.SetActive(isForBoys && !isForGirls);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        AddToAvatar = false;
        (girlImage, boyImage) = (GetComponentByName<UIBase>("Girl Gender Image")!, GetComponentByName<UIBase>("Boy Gender Image")!);
    }
}
