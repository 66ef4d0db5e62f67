/*
 * Shows one package and reports when its buy button is pressed. SetModel stores the package and
 * goes through GenderChanged to UpdateVisuals, which redraws the rewards, sale marks and campaign
 * parts; subclasses extend it to add the price. The gender toggles enter at GenderChanged too,
 * with the model that is already set. The pet stages should be handed over before SetModel,
 * because UpdateVisuals reads them and SetRenderToTextures does not redraw.
 */
using Engine.Text;
using Engine.UI;
using Vyx2.Assets;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>The card of a package that can be bought. Only the buy button is required in its template.</summary>
public abstract partial class PurchasePackage<T> : GenderChangeableBehaviour
    where T : class, IPackage
{
    public event Action<T>? OnBuyButtonPressed;

    /// <summary>The id of the package that this card shows.</summary>
    public string Id { get; set; } = "";

    [Authored]
    public Button BuyButton { get; private set; } = null!;

    [Authored]
    public TextGraphic? PriceText { get; private set; }

    protected T? Model { get; private set; }

    [Authored]
    private TextGraphic? SoftCurrencyAmount { get; set; }

    [Authored]
    private TextGraphic? HardCurrencyAmount { get; set; }

    [Authored]
    private TextGraphic? PreviousAmountSoft { get; set; }

    [Authored]
    private TextGraphic? PreviousAmountHard { get; set; }

    [Authored]
    private SalesBadge? ResourceSalesBadge { get; set; }

    [Authored]
    private SceneObject? PriceSalesBadge { get; set; }

    [Authored]
    private TextGraphic? PriceSaleStandardPriceTextfield { get; set; }

    /// <summary>Shown if girls and boys receive the same items.</summary>
    [Authored]
    private SceneObject? GenderTag { get; set; }

    public void SetModel(T model, string gender)
    {
        // Has to be set first, because GenderChanged reads it.
        Model = model;
        GenderChanged(gender);
    }

    public override void GenderChanged(string gender)
    {
        if (Model is null)
            Log.Info($"{GetType().Name}::UpdateVisuals - There is no model, yet?");
        else
            UpdateVisuals(Model, gender);
    }

    /// <summary>
    /// Only stores the stages. If a model is already shown, they are used from the next update on.
    /// </summary>
    public void SetRenderToTextures(RenderTextureVisualizer? first, RenderTextureVisualizer? second) => (firstPetStage, secondPetStage) = (first, second);

    public void BlockInteraction(bool block) => BuyButton.IsInteractable = !block;

    public void HideInfo()
    {
        foreach (var text in (TextGraphic?[])[PriceText, SoftCurrencyAmount, HardCurrencyAmount])
            text?.Text = "";
        // The default sale has no flags set, so this hides the old amounts and the sale badges.
        ShowSale(default, new Contents());
    }

    /// <summary>
    /// A null amount clears the text.
    /// </summary>
    public void SetPrice(string? amount) => PriceText?.Text = amount ?? "";

    public void SetSoftCurrencyReward(int amount) => SoftCurrencyAmount?.Text = FormattingUtility.GetFormattedNumber(amount);

    public void SetHardCurrencyReward(int amount) => HardCurrencyAmount?.Text = FormattingUtility.GetFormattedNumber(amount);

    public void BuyButtonPressed()
    {
        // Without a model there is nothing to order, so the press is ignored.
        if (Model is not null)
            OnBuyButtonPressed?.Invoke(Model);
    }

    /// <summary>Updates everything except the price, which the subclasses show.</summary>
    protected virtual void UpdateVisuals(T model, string gender)
    {
        SetSoftCurrencyReward(model.Contents.SoftCurrency);
        SetHardCurrencyReward(model.Contents.HardCurrency);
        ShowSale(model.Sale, model.Contents);
        // Must be set before ShowOwned starts, or its result would be compared with the previous
        // gender and dropped.
        shownGender = gender;
        // Runs up to its first await before it returns, so campaignName is already set when
        // ShowCampaignTag needs it below.
        SetRewards(model, gender).Detach("A card does not show the things of its package");
        ShowOwned(model, gender).Detach("A card does not say what of its package the player has");
        GenderTag?.SetActive(model.AllItemsIncluded());
        ShowCampaignTag();
    }

    protected override void OnCreated()
    {
        BuyButton.Clicked.Add(BuyButtonPressed);
        // SetModel can come before this, since PurchaseScreen also fills inactive cards. A card
        // that already has a model must not be blanked again.
        if (Model is null)
        {
            HideInfo();
            ShowPreviews(hasCampaign: false, pets: 0);
        }
    }

    private static void ShowPrevious(TextGraphic? text, bool isShown, object? value)
    {
        // When hidden, the text keeps its old value, which is replaced before it is shown again.
        text?.SceneObject.SetActive(isShown);
        if (isShown)
            text?.Text = $"<s>{value}</s>";
    }

    private void ShowSale(Sale sale, Contents contents)
    {
        // The two kinds of sale are separate flags, so one package can have both at once.
        var bringsMore = sale.SaleType.HasFlag(SaleType.ResourcesSale);
        // An old amount is shown only if it differs: if soft currency rises from 1000 to 1500 and
        // hard currency stays at 50, only the 1000 appears, struck through.
        ShowPrevious(PreviousAmountSoft, bringsMore && sale.OriginalSoftCurrency != contents.SoftCurrency, FormattingUtility.GetFormattedNumber(sale.OriginalSoftCurrency));
        ShowPrevious(PreviousAmountHard, bringsMore && sale.OriginalHardCurrency != contents.HardCurrency, FormattingUtility.GetFormattedNumber(sale.OriginalHardCurrency));
        ResourceSalesBadge?.SetSale(bringsMore);

        var costsLess = sale.SaleType.HasFlag(SaleType.PriceSale);
        PriceSalesBadge?.SetActive(costsLess);
        ShowPrevious(PriceSaleStandardPriceTextfield, costsLess, PlayMoney.Translate(sale.OriginalCost));
    }
}
