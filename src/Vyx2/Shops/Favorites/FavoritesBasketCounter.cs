/*
 * Redraws the badge at construction and on each favourites event, reading the count afresh from
 * FavoritesController. The owner must call Dispose to end the subscription.
 */
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Shows the number of favourites on a badge.</summary>
public sealed class FavoritesBasketCounter : IDisposable
{
    private readonly TextUI counterTextfield;

    public FavoritesBasketCounter(TextUI counterTextfield)
    {
        this.counterTextfield = counterTextfield;
        EventBus.Instance.BindToEvent<FavoritesBasketEvent>(HandleFavoritesBasketEvent);
        UpdateTextfield();
    }

    /// <summary>
    /// The text field may be destroyed before Dispose is called, and the update is then skipped.
    /// </summary>
    public void UpdateTextfield() => counterTextfield.OrNull()?.ShowCount(FavoritesController.GetAmountOfItemsInFavoritesBasket());

    public void Dispose() => EventBus.Instance.UnbindFromEvent<FavoritesBasketEvent>(HandleFavoritesBasketEvent);

    private void HandleFavoritesBasketEvent(FavoritesBasketEvent e) => UpdateTextfield();
}
