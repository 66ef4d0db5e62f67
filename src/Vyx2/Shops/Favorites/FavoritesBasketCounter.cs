using System.Globalization;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Shows the number of favourites in a text field, whose badge is hidden while there are none.</summary>
public sealed class FavoritesBasketCounter : IDisposable
{
    private readonly TextUI counterTextfield;

    public FavoritesBasketCounter(TextUI counterTextfield)
    {
        this.counterTextfield = counterTextfield;
        EventBus.Instance.BindToEvent<FavoritesBasketEvent>(HandleFavoritesBasketEvent);
        UpdateTextfield();
    }

    public void UpdateTextfield()
    {
        if (!counterTextfield.IsAlive())
            return;

        var count = FavoritesController.GetAmountOfItemsInFavoritesBasket();
        counterTextfield.SetValueOverride(count.ToString(CultureInfo.InvariantCulture));
        counterTextfield.RectTransform.Parent!.SceneObject.SetActive(count > 0);
    }

    public void Dispose() => EventBus.Instance.UnbindFromEvent<FavoritesBasketEvent>(HandleFavoritesBasketEvent);

    private void HandleFavoritesBasketEvent(FavoritesBasketEvent e) => UpdateTextfield();
}
