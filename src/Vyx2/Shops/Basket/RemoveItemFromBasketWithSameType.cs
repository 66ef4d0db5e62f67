using Vyx2.Avatars;
using Zephra.Shops;

namespace Vyx2.Shops;

public static class RemoveItemFromBasketWithSameType
{
    /// <summary>Removes the items from the basket that are worn in the same place as the given item.</summary>
    public static void Execute(BasketModel basket, IItemRelation itemRelation)
    {
        if (itemRelation is not IVyxAvatarItemModel wanted)
            return;

        foreach (var held in basket.GetAllModels().Reverse())
        {
            if (held is IVyxAvatarItemModel worn && wanted.HasAnyType(worn.Types))
                basket.RemoveModel(held);
        }
    }
}
