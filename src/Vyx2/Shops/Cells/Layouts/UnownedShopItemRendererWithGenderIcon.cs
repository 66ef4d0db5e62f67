using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The cell of an item that is bought for another player. It shows the item's gender, and a click does not try the item on.</summary>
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
