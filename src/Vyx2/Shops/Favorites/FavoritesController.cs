using Vyx2.Account;
using Vyx2.Avatars;
using Zephra.Hud;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>The items that the player has marked as favourites. They are kept in the shop's basket: a purchase or logout removes them.</summary>
public static class FavoritesController
{
    private static readonly StaticState<BasketModel?> CurrentBasket = new(() => null);

    public static IReadOnlyList<VYXItemRelation> ItemsInFavoritesList => [.. CurrentBasket.Value?.GetAllModels().OfType<VYXItemRelation>() ?? []];

    public static int GetAmountOfItemsInFavoritesBasket() => ItemsInFavoritesList.Count;

    public static void Setup(BasketModel? basket)
    {
        CleanUp();
        CurrentBasket.Value = basket;
        basket?.OnRemoveItem += OnItemRemoved;
        basket?.OnItemBoughtSuccess += OnItemRemoved;
        basket?.OnAllItemsBoughtSuccess += OnAllItemsBoughtSuccess;
        EventBus.Instance.BindToEvent<BasketEvent>(OnBasketEvent);
        Publish(FavoritesBasketEvent.EventType.BasketReplaced);
        RemoveOwned().Detach("Favourites that the player owns by now stay marked");
    }

    public static void CleanUp()
    {
        var basket = CurrentBasket.Value;
        basket?.OnRemoveItem -= OnItemRemoved;
        basket?.OnItemBoughtSuccess -= OnItemRemoved;
        basket?.OnAllItemsBoughtSuccess -= OnAllItemsBoughtSuccess;
        EventBus.Instance.UnbindFromEvent<BasketEvent>(OnBasketEvent);
        CurrentBasket.Value = null;
    }

    /// <summary>Returns the favourite that is the same item in the same colours; null if there is none.</summary>
    public static VYXItemRelation? GetModel(VYXItemRelation? model) =>
        ItemsInFavoritesList.FirstOrDefault(favorite => favorite.ItemId == model?.ItemId && favorite.Colors.SequenceEqual(model!.Colors));

    /// <summary>Adds the item to the favourites, or removes it if it already is one.</summary>
    public static void AddItemToFavorites(VYXItemRelation basketItemModel)
    {
        EventBus.Instance.Publish(new TakeMixedColorBackEvent());
        if (GetModel(basketItemModel) is not null)
        {
            TryRemoveItem(basketItemModel);
            return;
        }

        CurrentBasket.Value?.AddModel(basketItemModel);
        Publish(FavoritesBasketEvent.EventType.ItemAdded);
    }

    public static void TryRemoveItem(VYXItemRelation basketItem)
    {
        if (GetModel(basketItem) is { } favorite)
            CurrentBasket.Value!.RemoveModel(favorite);
    }

    /// <summary>Removes favourites that the player has received since he marked them.</summary>
    private static async Task RemoveOwned()
    {
        foreach (var favorite in ItemsInFavoritesList)
        {
            if (await Services.Require<IManagedInventoryService>().HasPurchasedItem(favorite.ItemId!, Current.Profile!.Id!, gameId: null, CancellationToken.None))
                TryRemoveItem(favorite);
        }
    }

    /// <summary>Removes a bought item from the favourites. Needed because most purchases use a basket of their own.</summary>
    private static void OnBasketEvent(BasketEvent e)
    {
        if (e.Type == BasketEventType.CLEAR_ALL_BASKETS)
            CleanUp();
        if (e is not { Type: BasketEventType.ITEM_BOUGHT, Payload: BasketPurchasePayload { Model: VYXItemRelation bought } })
            return;

        foreach (var favorite in ItemsInFavoritesList.Where(favorite => favorite.ItemId == bought.ItemId))
            CurrentBasket.Value!.RemoveModel(favorite);
    }

    private static void OnItemRemoved(BasketModel basket, IItemRelation item) => Publish(FavoritesBasketEvent.EventType.ItemRemoved);

    private static void OnAllItemsBoughtSuccess(BasketModel basket, IReadOnlyList<IItemRelation> items)
    {
        SkeletalAvatarPreview.Instance?.ReplaceUnownedItemsWithBoughtItems(items);
        Publish(FavoritesBasketEvent.EventType.ItemRemoved);
    }

    private static void Publish(FavoritesBasketEvent.EventType type) => EventBus.Instance.Publish(new FavoritesBasketEvent(type));
}
