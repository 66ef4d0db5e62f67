using Vyx2.Avatars;
using Vyx2.UI;
using Zephra.Avatars;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>The common behaviour of both kinds of cell in the avatar creator's shop.</summary>
internal static class AvatarCreatorCell
{
    public static BasketModel Basket => BasketManager.Instance.GetBasket(BasketManager.AVATAR_CREATOR_BASKET);

    /// <summary>Removes the take-off buttons for top, bottom and shoes, because a new avatar must always wear them.</summary>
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
