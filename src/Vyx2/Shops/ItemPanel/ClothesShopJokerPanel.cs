/*
 * Binds one wearable item to the buttons and containers of the panel layout. SetupComponents finds
 * the buttons and wires them once; SetShopModel, which the base calls when the panel is loaded,
 * then decides which containers the new item needs. Clicks publish events for the wardrobe, change
 * the favourites or start BuyItem. SetShopModel and BuyItem share the isBuying flag, so one panel
 * runs at most one purchase at a time.
 */
using Vyx2.Assets;
using Vyx2.Avatars;
using Vyx2.Rewards;
using Zephra.Hud;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The panel for an item that can be worn. In it the player adjusts the item, marks it as a favourite or buys it.</summary>
public class ClothesShopJokerPanel : JokerPanelBase
{
    internal const string FavoriteButton = "b68df304-1d99-4212-8910-3faa8607d5b8";
    internal const string IsFavorite = "c42c974f-4975-4e0b-9c81-18186d7720ae";
    internal const string NoFavorite = "49955b79-1bb1-49ef-af76-ab127fe7b855";
    private const string Adjust = "347ba7c7-dc70-4f2e-969d-81a6cef64d09";
    private const string Colors = "0938962d-45cc-4ee8-8520-16417c5b9a72";
    private const string Middle = "bd97808c-1571-4ebb-9b35-f4bb51ce27ee";
    private const string BuyContainer = "b1776446-648c-4693-bf45-c47557518d9b";
    private const string BuyButton = "9f2d54aa-8311-4be0-a4d8-c6f9872f2e75";
    private const string FacePartAdjustmentButton = "1099ccce-eacd-486e-99de-af1f13336326";

    /// <summary>
    /// An item with at least one of these tags gets the button for face adjustment.
    /// </summary>
    private static readonly string[] AdjustableTags = [ItemTags.Eyes, ItemTags.Nose, ItemTags.Mouth];

    private ButtonUI buyButton = null!;
    /// <summary>
    /// True from the click until the purchase ends or fails. It outlives a change of item, because
    /// the panel is reused.
    /// </summary>
    private bool isBuying;

    /// <summary>Raised at the end of the frame in which the panel received a new item.</summary>
    public event Action<ClothesShopJokerPanel>? OnUpdated;

    /// <summary>The container for the sliders that adjust eyes, nose and mouth.</summary>
    public Transform? FaceAdjustmentContainer { get; set; }

    protected ButtonUI FavoritesToggle { get; private set; } = null!;

    public static ClothesShopJokerPanel Open(VYXItemRelation shopItem) => OpenOrReuse<ClothesShopJokerPanel>(shopItem);

    /// <summary>
    /// Needs the buttons from SetupComponents, so it must not run before the panel is loaded.
    /// JokerPanelBase.Open takes care of that by holding the item back.
    /// </summary>
    public override void SetShopModel(VYXItemRelation item)
    {
        base.SetShopModel(item);
        var price = item.Listing?.Price;
        buyButton.ShowPrice(price?.Currency, price?.Text());
        // If the player selects another item during a purchase, the button stays disabled until
        // BuyItem has finished.
        buyButton.IsInteractable = !isBuying;
        GetComponentByName<TextUI>("Title Text")!.SetLocalizeKey(item.Name);
        UpdateFavoritesToggle();

        var isAdjustable = AdjustableTags.Any(item.HasTagId);
        GetComponentByName<UIBase>("VipBadge")!.SceneObject.SetActive(item.Listing is { IsVip: true });
        ShowPart(Adjust, isAdjustable);
        ShowPart(Colors, item.IsColorable());
        // Middle is shown if at least one of the two parts above is. A colourable item without a
        // face tag hides Adjust but shows Colors and Middle.
        ShowPart(Middle, isAdjustable || item.IsColorable());
        // Without a listing the price is null and the comparison yields false, so the buy
        // container is hidden just as for a price of 0 or an owned item.
        ShowPart(BuyContainer, price?.SalesPrice > 0m && !item.IsOwned());
        AnnounceUpdate().Detach("The item panel was not placed");
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        FavoritesToggle = Part<ButtonUI>(FavoriteButton);
        FavoritesToggle.Clicked += ToggleFavorite;
        FavoritesToggle.Icon.Visible = false;
        buyButton = Part<ButtonUI>(BuyButton);
        buyButton.Clicked += () => BuyItem().Detach("An item was not bought");
        Part<ButtonUI>(FacePartAdjustmentButton).Clicked += FaceAdjustmentClicked;
    }

    protected override void ColorPickerClicked() =>
        EventBus.Instance.Publish(new WardrobeUIEvent(WardrobeUIEvent.EventType.ClickedColorPickerButton, layout: null));

    /// <summary>Updates the favourites button too, because the same item in other colours is a different favourite.</summary>
    protected override void OnColorsChanged()
    {
        base.OnColorsChanged();
        UpdateFavoritesToggle();
    }

    private void ShowPart(string id, bool isShown) => Part(id).SceneObject.SetActive(isShown);

    /// <summary>
    /// Waiting for the end of the frame lets a caller of Open subscribe to OnUpdated first, since a
    /// reused panel runs SetShopModel before Open returns. Lifetime is passed so that the wait can
    /// end with the panel.
    /// </summary>
    private async Task AnnounceUpdate()
    {
        await App.Loop.EndOfFrame(Lifetime);
        OnUpdated?.Invoke(this);
    }

    /// <summary>
    /// Closes the colour picker before it asks for the face adjuster. The container is read at the
    /// click, so it has to be set by then.
    /// </summary>
    private void FaceAdjustmentClicked()
    {
        EventBus.Instance.Publish(new CloseColorPickerViewEvent());
        EventBus.Instance.Publish(new WardrobePopupEvent(WardrobePopupType.FacePartsAdjuster, FaceAdjustmentContainer));
    }

    private void ToggleFavorite()
    {
        // The icons are then refreshed from the controller's answer and not from a local flag, so
        // they show what is really stored.
        FavoritesController.AddItemToFavorites(CurrentModel!);
        UpdateFavoritesToggle();
    }

    private void UpdateFavoritesToggle()
    {
        // Exactly one of the two icons is visible after this.
        var isFavorite = FavoritesController.GetModel(CurrentModel) is not null;
        ShowPart(NoFavorite, !isFavorite);
        ShowPart(IsFavorite, isFavorite);
    }

    /// <summary>
    /// Takes the item into a local before the first await, so a change of selection during the
    /// purchase does not change what is bought. The flag is set before any await too, which makes a
    /// second click return at the guard.
    /// </summary>
    private async Task BuyItem()
    {
        // If a purchase has closed the panel, it still exists until the end of the frame and can be clicked.
        if (isBuying || !IsLoaded() || CurrentModel is not { } item || !PurchaseGates.Pass(item))
            return;

        isBuying = true;
        buyButton.IsInteractable = false;
        try
        {
            AudioMappingController.Instance.PlaySound("btn_buy_joker_panel");
            var (glintCoins, diamonds) = item.GetGlintCoinAndDiamondPrices();
            SpecialEffectMovement.Instance.SetDataForShopping(buyButton.Transform.Position, glintCoins, diamonds);
            await BuySingleItemAndEquip.BuyAndEquip(item);
        }
        finally
        {
            // Runs after a failure as well, otherwise the button would stay disabled for good.
            // OrNull is needed because the panel may have been destroyed while the purchase was
            // running.
            isBuying = false;
            buyButton.OrNull()?.IsInteractable = true;
        }
    }
}
