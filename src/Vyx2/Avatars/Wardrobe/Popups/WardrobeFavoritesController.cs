/*
 * Connects the wardrobe's favourites button to the shared basket and keeps the view that lists its
 * contents. The list opens on a click unless it is already open or the buy-or-remove prompt is
 * showing, and closes when another shop tab is clicked or another item list is announced.
 * FavoritesController is set up with the basket on awake and cleaned up on destruction.
 */
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>Shows the number of favourites on the wardrobe's favourites button, and opens their list.</summary>
public sealed class WardrobeFavoritesController : WardrobePopupController
{
    private BasketViewController? currentBasketController;

    /// <summary>The configuration of the basket that holds the favourites. All shops of the wardrobe use the same basket.</summary>
    [Authored]
    private BasketConfig BasketConfig { get; set; } = null!;

    private BasketModel Basket => BasketManager.Instance.GetBasket(BasketConfig.BasketId);

    protected override void OnAwake()
    {
        base.OnAwake();
        FavoritesController.Setup(Basket);
    }

    protected override void OnDestroyed()
    {
        FavoritesController.CleanUp();
        base.OnDestroyed();
    }

    protected override void HandleUIEvent(WardrobeUIEvent e)
    {
        // The button shows the count from the basket model, so it gets the model as soon as it
        // exists. This event must carry a WardrobeUI as its layout.
        if (e.Type == WardrobeUIEvent.EventType.FavoritesButtonCreated)
            ((WardrobeUI)e.Layout!).FavoritesBasketButton!.SetBasketModel(Basket);
        else if (e.Type == WardrobeUIEvent.EventType.ClickedFavoritesBasketButton && !currentBasketController.IsAlive() && !IsBuyOrRemoveOpen)
            OpenBasketView();
        else if (IsTabClick(e))
            currentBasketController.OrNull()?.Close();
    }

    protected override void HandleWardrobePopupEvent(WardrobePopupEvent e)
    {
        // The colour picker, for example, is not a list, so the favourites stay open beside it.
        if (IsList(e.Type))
            currentBasketController.OrNull()?.Close();
    }

    private void OpenBasketView()
    {
        // Announced before opening, because this controller hears the event too and closes the
        // list it holds. Announced afterwards, it would close the new list at once.
        AnnounceOpened(WardrobePopupType.FavoritesBasket);
        // If a basket is already open elsewhere, no second one is opened, and the announcement
        // above is taken back below.
        currentBasketController = ShopUtility.BasketIsOpen() ? null : BasketViewController.Open(BasketConfig);
        if (currentBasketController is null)
        {
            AnnounceClosed(WardrobePopupType.FavoritesBasket);
            return;
        }

        currentBasketController.Transform.SetParent(WardrobeLayout.Find(WardrobeLayout.PopupContainer), keepWorldPlacement: false);
        // Runs however the view is closed, so each opening that was announced is followed by its
        // closing event.
        currentBasketController.Closed += _ => AnnounceClosed(WardrobePopupType.FavoritesBasket);
    }
}
