using Engine.Text;
using Engine.UI;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Shows an item's price on one of two buttons, depending on the currency. Both are disabled while the <see cref="PurchaseController"/> buys.</summary>
public sealed class BuyButtonController : ZephraBehaviour
{
    public event Action? ClickedBuyButton;

    [Authored]
    private Button BuyButtonSoft { get; set; } = null!;

    [Authored]
    private Button BuyButtonHard { get; set; } = null!;

    /// <summary>The coin icon on the first button, hidden for other currencies. By default, the button's child "Icon".</summary>
    [Authored]
    private SceneObject? SoftIcon { get; set; }

    public void SetModel(VYXItemRelation itemRelation)
    {
        var price = itemRelation.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: false) ? itemRelation.Listing!.Price : null;
        var shown = price is null ? null : price.Currency == Currencies.Hard ? BuyButtonHard : BuyButtonSoft;
        BuyButtonSoft.SceneObject.SetActive(shown == BuyButtonSoft);
        BuyButtonHard.SceneObject.SetActive(shown == BuyButtonHard);
        shown?.SceneObject.GetAllInChildren<TextGraphic>(includeInactive: true).First().Text = price!.Text();
        SoftIcon ??= BuyButtonSoft.Transform.Children.FirstOrDefault(child => child.Name == "Icon")?.SceneObject;
        SoftIcon?.SetActive(price?.Currency == Currencies.Soft);
    }

    protected override void OnAwake()
    {
        BuyButtonSoft.Clicked.Add(() => ClickedBuyButton?.Invoke());
        BuyButtonHard.Clicked.Add(() => ClickedBuyButton?.Invoke());
        this.Listen<BuyButtonEvent>(OnPurchaseStep);
    }

    private void OnPurchaseStep(BuyButtonEvent e) =>
        BuyButtonSoft.IsInteractable = BuyButtonHard.IsInteractable = e.Type == PurchaseStepEvent.EventType.PurchaseEnded;
}
