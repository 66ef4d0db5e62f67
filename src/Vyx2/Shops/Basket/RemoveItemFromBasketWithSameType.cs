using Vyx2.Avatars;
using Zephra.Shops;

namespace Vyx2.Shops;

public static class RemoveItemFromBasketWithSameType
{
    /// <summary>Makes room for an item: takes out what is worn in the same place.</summary>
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
