/*
 * Opens the favourites popup when the basket button's event arrives, and publishes on the same
 * event type when it has opened or closed. The popup gets a copy of the favourites, and removals
 * are passed on to FavoritesController. The host must set PopupController before the first click.
 * CleanUp runs before each opening and on removal.
 */
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Opens the list of favourites in a hosted shop.</summary>
public sealed class FavoritesBasketController : Component, IShopPopupHandler
{
    private CancellationTokenSource? opening;
    private BuyOrRemovePopup? view;

    [NotAuthored]
    public ShopPopupController? PopupController { get; set; }

    protected override void OnCreated() => this.Listen<FavoritesBasketEvent>(HandleFavoritesBasketEvent);

    protected override void OnRemoved() => CleanUp();

    private static void OnPopupClosed(IView popup) => EventBus.Instance.Publish(new FavoritesBasketEvent(FavoritesBasketEvent.EventType.BasketClosed));

    private void HandleFavoritesBasketEvent(FavoritesBasketEvent e)
    {
        // This component also receives the events it publishes itself, so it must react to the
        // click alone.
        if (e.Type == FavoritesBasketEvent.EventType.ClickedBasketButton)
            OpenFavoritesBasket().Detach("FavoritesBasketController failed");
    }

    private async Task OpenFavoritesBasket()
    {
        // A second click cancels an opening that is still under way.
        CleanUp();
        opening = new CancellationTokenSource();
        // Without a popup there is no BasketOpened event, so listeners do not act as if the list
        // were open.
        if (await PopupController!.ShowTemplatePopup<BuyOrRemovePopup>(BuyOrRemovePopup.Address, ShopPopupController.ShopPopupLayer.LayerBehind, opening.Token) is not { } popup)
            return;

        var list = new BuyOrRemoveViewModel(
            removeItemsFromListWhenRemovedOrBought: true,
            destroyPopupWhenThereAreNoMoreItemsInTheList: false,
            "Favorites",
            [.. FavoritesController.ItemsInFavoritesList],
            dispatchEvents: false);
        list.ItemRemoved += FavoritesController.TryRemoveItem;
        view = popup;
        view.ViewModel = list;
        view.Destroyed += OnPopupClosed;
        EventBus.Instance.Publish(new FavoritesBasketEvent(FavoritesBasketEvent.EventType.BasketOpened));
    }

    private void CleanUp()
    {
        opening?.Cancel();
        // A popup that is given up here must no longer announce BasketClosed, which could
        // otherwise arrive after its successor has opened.
        view?.Destroyed -= OnPopupClosed;
        (opening, view) = (null, null);
    }
}
