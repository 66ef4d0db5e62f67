using Vyx2.Shops;

namespace Vyx2.Avatars;

/// <content>What the player had on comes back when he takes off what he has only tried on.</content>
public sealed partial class VyxAvatarModel
{
    /// <summary>The items that have given way to one that is only tried on, by their types.</summary>
    private readonly Dictionary<string, IVyxAvatarItemModel> waiting = [];

    /// <summary>Takes the item off. If it was only tried on, what it had taken the place of is put on again.</summary>
    public void TakeOffAgain(IVyxAvatarItemModel item)
    {
        RemoveItem(item);
        WearAgainInsteadOf([item]);
    }

    private static bool IsOnlyTriedOn(IVyxAvatarItemModel item) => item is VYXItemRelation thing && thing.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: false);

    /// <summary>After a dress that was only tried on, the trousers come back also when another top takes its place.</summary>
    private void WearAgainInsteadOf(IVyxAvatarItemModel[] takenOff)
    {
        foreach (var former in takenOff.Where(IsOnlyTriedOn).SelectMany(item => item.Types).Select(type => waiting.GetValueOrDefault(type)).OfType<IVyxAvatarItemModel>().Distinct().ToList())
        {
            if (GetItemsWithTypes(former.Types) is [])
                AddItem(former);
        }
    }

    private void RememberForReturn(IVyxAvatarItemModel[] replaced, IVyxAvatarItemModel by)
    {
        if (!IsOnlyTriedOn(by))
        {
            foreach (var type in by.Types)
                waiting.Remove(type);
            return;
        }

        // After a restart an item can come twice: as it was kept, and then with its price.
        foreach (var item in replaced.Where(item => !IsOnlyTriedOn(item) && item.ItemId != by.ItemId))
        {
            foreach (var type in item.Types)
                waiting[type] = item;
        }
    }
}
