using Vyx2.Avatars;

namespace Vyx2.Shops;

public static class RemoveItemsFromBasketWhichAreNotEquipped
{
    /// <summary>Removes all items from the avatar creator's basket that the new avatar does not wear.</summary>
    public static void Execute()
    {
        var basket = AvatarCreatorCell.Basket;
        foreach (var held in basket.GetAllModels().Reverse())
        {
            if (held is not IVyxAvatarItemModel { IsUsed: true })
                basket.RemoveModel(held);
        }
    }
}
