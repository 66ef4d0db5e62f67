/*
 * Keeps a badge in step with one basket and passes button clicks on. SetBasketModel works before
 * and after the layout has loaded: UpdateCount skips a missing text, and SetupComponents catches
 * up once the elements exist.
 */
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>A button that shows the number of items in a basket.</summary>
public sealed class BasketButton : UILoadable
{
    public const string LoadableId = "3d75ba36-6f26-4075-aaad-92c294bf10fd";
    public const string BasketButtonId = "abb5562b-b739-4634-927e-5da0a22fa0ab";
    private const string Count = "440f1366-4690-432e-bd59-3b7eb81bd930";

    private TextUI? itemCount;
    private BasketModel? basketModel;

    public event Action? OnButtonClicked;

    /// <summary>Null until the layout has loaded.</summary>
    public ButtonUI? Button { get; private set; }

    public void SetBasketModel(BasketModel? basket)
    {
        // The old basket is let go before the new one is followed, so setting the same basket
        // twice still leaves one subscription.
        basketModel?.Changed -= UpdateCount;
        basketModel = basket;
        basketModel?.Changed += UpdateCount;
        UpdateCount();
    }

    public void UpdateCount()
    {
        if (basketModel is not null)
            itemCount?.ShowCount(basketModel.GetItemCount());
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        itemCount = GetComponentById<TextUI>(Count);
        Button = GetComponentById<ButtonUI>(BasketButtonId);
        Button?.Clicked += () => OnButtonClicked?.Invoke();
        // Hides the badge first, because UpdateCount does nothing while there is no basket.
        itemCount?.ShowCount(0);
        UpdateCount();
    }

    protected override void OnDisposed()
    {
        // Ends the subscription; otherwise the basket would keep calling a disposed button.
        SetBasketModel(null);
        OnButtonClicked = null;
        base.OnDisposed();
    }
}
