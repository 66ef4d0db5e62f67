using Vyx2.Avatars;
using Vyx2.UI;
using Zephra.Avatars;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>What both kinds of cell do in the creator's shop.</summary>
internal static class AvatarCreatorCell
{
    public static BasketModel Basket => BasketManager.Instance.GetBasket(BasketManager.AVATAR_CREATOR_BASKET);

    /// <summary>A new avatar is never left without top, bottom and shoes.</summary>
    public static ShopItemRendererStateController KeepDressed(ShopItemRendererStateController states)
    {
        states.AddExtraUnremovableItemType(AvatarContentConstants.TypeTop);
        states.AddExtraUnremovableItemType(AvatarContentConstants.TypeBottom);
        states.AddExtraUnremovableItemType(AvatarContentConstants.TypeShoe);
        return states;
    }

    public static void OpenItemPanel(VYXItemRelation item)
    {
        Managers.GlobalValuesManager.Set<TargetItemRelation>(item);
        AvatarCreatorShopController.Instance?.OnClickedButton(ButtonType.UnownedItemRenderer);
    }

    public static void AddToBasket(VYXItemRelation item)
    {
        RemoveItemFromBasketWithSameType.Execute(Basket, item);
        Basket.AddModel(item);
    }
}
