using Vyx2.Rewards;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Shows the price of an item on a buy button, and disables the button from the click until the <see cref="PurchaseController"/> has bought.</summary>
public sealed class LoadableBuyButtonController : IDisposable
{
    private readonly ButtonUI buttonUI;
    private readonly ContainerUI? containerUI;
    private readonly PriceQuestion question = new();
    private VYXItemRelation? shown;

    public LoadableBuyButtonController(ButtonUI buttonUI, ContainerUI? containerUI)
    {
        (this.buttonUI, this.containerUI) = (buttonUI, containerUI);
        buttonUI.Clicked += OnClicked;
        EventBus.Instance.BindToEvent<BuyButtonEvent>(OnPurchaseStep);
    }

    public event Action? BuyButtonClicked;

    /// <summary>Whether the first click only asks for confirmation.</summary>
    public bool AsksFirst { get; init; }

    public void Update(VYXItemRelation item)
    {
        shown = item;
        question.Forget();
        var isForSale = item.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: true);
        containerUI?.SceneObject.SetActive(isForSale);
        if (isForSale)
            ShowPrice();
    }

    /// <summary>Shows the price again if the player has not answered in time whether he wants to pay it. Call this in each frame.</summary>
    public void TakeBackOldQuestion()
    {
        if (!question.IsOver)
            return;

        question.Forget();
        ShowPrice();
    }

    public void Dispose()
    {
        buttonUI.Clicked -= OnClicked;
        EventBus.Instance.UnbindFromEvent<BuyButtonEvent>(OnPurchaseStep);
    }

    private void OnClicked()
    {
        if (AsksFirst && shown?.Listing?.Price?.SalesPrice > 0m && !question.TakeClick(buttonUI))
            return;

        buttonUI.IsInteractable = false;
        var (glintCoins, diamonds) = shown.GetGlintCoinAndDiamondPrices();
        SpecialEffectMovement.Instance.SetDataForShopping(buttonUI.Transform.Position, glintCoins, diamonds);
        BuyButtonClicked?.Invoke();
    }

    private void ShowPrice()
    {
        var price = shown!.Listing!.Price!;
        if (price.SalesPrice == 0m)
            buttonUI.ShowPrice(currency: null, Managers.LocalizationManager.Translate("VYX2_TAG_FREE"));
        else
            buttonUI.ShowPrice(price.Currency, price.Text());
    }

    private void OnPurchaseStep(BuyButtonEvent e) => buttonUI.IsInteractable = e.Type == PurchaseStepEvent.EventType.PurchaseEnded;
}
