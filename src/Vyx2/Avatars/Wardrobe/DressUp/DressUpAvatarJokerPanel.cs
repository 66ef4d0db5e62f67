/*
 * Shows one shop item with the buttons that apply to it. SetupComponents finds the buttons and
 * creates the favourites toggle, and must run before ShowItem or HasFavoritesToggle is used.
 * ShowItem then decides for each item which buttons are visible. Clicks on colours and face
 * sliders leave as events carrying the current item, and DressUpAvatarJokerPanelController opens
 * the editors.
 */
using Engine.UI;
using Vyx2.Shops;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>The item panel of a dress-up shop. It has buttons for colours, face sliders and favourites.</summary>
public sealed class DressUpAvatarJokerPanel : JokerPanelView
{
    private SceneObject colorPickerButtonContainer = null!;
    private SceneObject faceAdjustmentButtonContainer = null!;
    private DressUpAvatarFavoritesToggle? favoritesToggle;

    public event Action<VYXItemRelation>? ClickedColorPickerButton;

    public event Action<VYXItemRelation>? ClickedFaceAdjustmentButton;

    [NotAuthored]
    public bool HasFavoritesToggle
    {
        // Fails if the toggle does not exist yet, so set this only after SetupComponents has run.
        set => favoritesToggle!.IsOffered = value;
    }

    protected override string LayoutId => "clothes_shop_jokerpanel";

    public override void ShowItem(VYXItemRelation item)
    {
        // HideJokerPanel deactivates the whole object, so it has to be activated again for the
        // next item.
        SceneObject.SetActive(true);
        base.ShowItem(item);
        colorPickerButtonContainer.SetActive(item.IsColorable());
        // Face sliders need an item that is both adjustable and purchasable by this check, which
        // leaves free items out.
        faceAdjustmentButtonContainer.SetActive(item is VyxAvatarItemRelation { IsAdjustable: true } && item.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: false));
        favoritesToggle!.ItemUpdated(item);
        // The row is hidden if it would be empty. An item that is colourable but not adjustable
        // keeps it visible.
        GetComponentByName<ContainerUI>("Middle")!.SceneObject.SetActive(colorPickerButtonContainer.ActiveSelf || faceAdjustmentButtonContainer.ActiveSelf);
    }

    public override void HideJokerPanel()
    {
        base.HideJokerPanel();
        SceneObject.SetActive(false);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // The button's parent is kept, so that hiding it also hides whatever else surrounds the
        // button.
        colorPickerButtonContainer = SetupButton("RecolourBtn", () => ClickedColorPickerButton?.Invoke(CurrentItem!))!.Transform.Parent!.SceneObject;
        faceAdjustmentButtonContainer = SetupButton("FacePartAdjustmentBtn", () => ClickedFaceAdjustmentButton?.Invoke(CurrentItem!))!.Transform.Parent!.SceneObject;
        InitializeFavoritesToggle();
    }

    /// <summary>
    /// Must mirror UnhookItemListeners. A handler left on an earlier item would repaint the panel
    /// with that item's colours.
    /// </summary>
    protected override void HookUpItemListeners(VYXItemRelation item) => item.ColorsChanged += OnColorsChanged;

    protected override void UnhookItemListeners(VYXItemRelation item) => item.ColorsChanged -= OnColorsChanged;

    protected override void OnDisposed()
    {
        favoritesToggle?.Dispose();
        // The event belongs to the class, not to one shop, so a handler that is not removed
        // outlives the panel and adds up with each new one.
        ShopController.BasketChanged -= FavoritesController.Setup;
        base.OnDisposed();
    }

    private void InitializeFavoritesToggle()
    {
        var heart = Part<ButtonUI>(ClothesShopJokerPanel.FavoriteButton);
        favoritesToggle = new DressUpAvatarFavoritesToggle(
            heart.Get<Button>()!,
            heart.Icon.RectTransform,
            downStateImage: Part(ClothesShopJokerPanel.IsFavorite).RectTransform,
            upStateImage: Part(ClothesShopJokerPanel.NoFavorite).RectTransform);
        ShopController.BasketChanged += FavoritesController.Setup;
        // The event reports later baskets only. One that exists already has to be set up by hand.
        if (ShopController.Basket is { } basket)
            FavoritesController.Setup(basket);
    }

    /// <summary>Updates the favourites button too, because the same item in other colours is a different favourite.</summary>
    private void OnColorsChanged(IContentWithColors item)
    {
        ContentSnapshot?.UpdateMaterial(item.Colors, useMask: false);
        favoritesToggle!.ItemUpdated(CurrentItem);
    }
}
