/*
 * Shows one shop item with its price and, if it can be coloured, a colour picker, and carries out
 * its purchase. Open hands over the item and the palettes as parameters, which SetupComponents
 * reads before anything else can use the item. Buy raises OnItemIsBeingBought first and then
 * either OnBoughtItem or OnPurchaseFailed, so that the opener can block other purchases in
 * between. The popup closes itself after OnBoughtItem, but stays open after a failure.
 */
using Vyx2.Assets;
using Vyx2.Quests;
using Vyx2.Shops;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>The popup in which the player chooses the colours of an item and buys it.</summary>
public sealed class PhysicalShopPopup : UILoadable
{
    /// <summary>
    /// Both keys are written by CreateParametersObject and read back during setup, so the two sides
    /// must agree on them and on the types of the values.
    /// </summary>
    private const string ShopListingRelKey = "shopListingRelKey";
    private const string ColorPalettesKey = "colorPalettesKey";

    private const string VipBadge = "3e8e4280-1dec-47a2-bdcf-40c356de4600";

    private readonly ColorPickerController colorPicker = new();
    /// <summary>
    /// Set in SetupComponents, like buyButton. Neither may be used before that.
    /// </summary>
    private VYXItemRelation item = null!;
    private ButtonUI buyButton = null!;

    public PhysicalShopPopup() => ResourceId = "physical_shop_popup";

    /// <summary>
    /// Raised before the purchase request is sent.
    /// </summary>
    public event Action? OnItemIsBeingBought;

    /// <summary>Raised after a purchase. The item is null if the player lacks the membership or the money.</summary>
    public event Action<IItemRelation?>? OnBoughtItem;

    /// <summary>Raised when a purchase has failed. The player has already been told and can try again.</summary>
    public event Action? OnPurchaseFailed;

    public static Dictionary<string, object?> CreateParametersObject(VYXItemRelation shopListingRel, ColorPalette[] colorPalettes) =>
        new() { [ShopListingRelKey] = shopListingRel, [ColorPalettesKey] = colorPalettes };

    public static PhysicalShopPopup Open(VYXItemRelation shopListingRel, ColorPalette[] colorPalettes) =>
        Managers.UIManager.Open<PhysicalShopPopup>(nameof(UIConfig.FixedLayers.Back), parameters: CreateParametersObject(shopListingRel, colorPalettes));

    protected override void SetupComponents()
    {
        base.SetupComponents();
        item = (VYXItemRelation)Parameters![ShopListingRelKey]!;

        // Own colours are for members only. Ones that were mixed on an earlier visit would prevent the purchase.
        if (!ShopItemPurchaseRequirements.VipGatingCheck(item))
            item.Colors = item.DefaultColors;
        GetComponentByName<ButtonUI>("BackBtn")!.Clicked += Close;
        buyButton = GetComponentByName<ButtonUI>("BuyBtn")!;
        buyButton.Clicked += () => Buy().Detach("Something of a stand was not bought");
        GetComponentByName<TextUI>("Name")!.SetValueOverride(item.DisplayName());
        Part(VipBadge).Visible = item.Listing!.IsVip;
        // Runs synchronously up to its first await, so the amount is on the button at once and
        // only a seasonal style comes later.
        SetupBuyButton(Lifetime).Detach("A price has no sign");

        var snapshot = GetComponentByName<VYX2GameContentSnapshotUI>("Snapshot")!;
        snapshot.Show(item);
        // The snapshot may be gone when the picker reports a change.
        colorPicker.OnColorsChanged += colors => snapshot.OrNull()?.UpdateMaterial(colors, useMask: false);
        if (item.IsColorable())
            SetupColorPicker();
    }

    protected override void OnDisposed()
    {
        colorPicker.Forget();
        base.OnDisposed();
    }

    private void SetupColorPicker()
    {
        var container = GetComponentByName<ContainerUI>("ColorPicker Container")!;
        container.SceneObject.SetActive(true);
        // Missing palettes become an empty array, and the player can still mix custom colours.
        colorPicker.Show(ugcElement: null, item, (ColorPalette[]?)Parameters![ColorPalettesKey] ?? [], container.Transform, hideCloseButton: true, allowCustomColor: true);
    }

    private async Task SetupBuyButton(CancellationToken token)
    {
        var price = item.Listing!.Price;
        var amount = price?.Text();
        buyButton.ShowPrice(price?.Currency, amount);
        // These two currencies need nothing more. Others take their look from the active seasonal
        // currency, which has to be fetched.
        if (price?.Currency is Currencies.Soft or Currencies.Hard)
            return;

        var seasonal = await SeasonalCurrencyHelper.GetActiveCurrencyDefinition(token);
        // Without an active seasonal currency or a style for it, the button stays as ShowPrice
        // left it.
        if (seasonal?.PhysicalShopButtonStyle is not { } style)
            return;

        buyButton.SetStyle(style);
        buyButton.SetText(amount);
    }

    private async Task Buy()
    {
        // Disabled before the first await, so that a second click cannot start a second purchase.
        buyButton.IsInteractable = false;
        AudioMappingController.Instance.PlaySound("btn_buy_joker_panel");
        OnItemIsBeingBought?.Invoke();
        VYXItemRelation? bought;
        try
        {
            // Not bound to Lifetime: closing the popup does not cancel a purchase that is under
            // way, and its result is still reported.
            bought = await PurchaseSingleItem.Execute(item, CancellationToken.None, new BasketModel("CarriablesShop"));
        }
        catch
        {
            // The popup may have been closed during the purchase. The event is raised even then,
            // because the stand would otherwise stay blocked.
            buyButton.OrNull()?.IsInteractable = true;
            OnPurchaseFailed?.Invoke();
            throw;
        }

        // A handler may close the stand and this popup with it, hence the check before Close. A
        // null result also closes the popup.
        OnBoughtItem?.Invoke(bought);
        this.OrNull()?.Close();
    }
}
