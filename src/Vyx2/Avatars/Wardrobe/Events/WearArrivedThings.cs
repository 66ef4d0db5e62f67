using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>If the player receives an item that he is trying on, his own copy replaces the shop's item on the avatar.</summary>
public sealed class WearArrivedThings : IEventHandler<InventoryGrownEvent>
{
    public void Execute(InventoryGrownEvent e)
    {
        if (VyxAvatarModel.Active is not { } avatar)
            return;

        foreach (var owned in e.Arrived.OfType<VyxAvatarItemRelation>())
        {
            if (avatar.GetAllItems().Find(item => item is VYXItemRelation worn && worn.ItemId == owned.ItemId && !worn.IsOwned()) is not VYXItemRelation tried)
                continue;

            var wasSelected = tried.IsSelected;
            avatar.AddItem(owned);
            if (wasSelected)
                owned.Select();
            FavoritesController.TryRemoveItem(tried);
        }

        var shop = Managers.GlobalValuesManager.Get<CurrentShopController, ShopController>().OrNull();
        shop?.LoadItemsForSelectedCategories().Detach("The shop still offers what the player has got");
    }
}
