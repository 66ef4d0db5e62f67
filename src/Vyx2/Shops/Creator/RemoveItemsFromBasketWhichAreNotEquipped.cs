using Vyx2.Avatars;

namespace Vyx2.Shops;

public static class RemoveItemsFromBasketWhichAreNotEquipped
{
    /// <summary>Leaves in the creator's basket what the new avatar wears.</summary>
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
