/*
 * Runs the clothes shop scene on top of the shared controller. OnStart begins loading; once the
 * shop is there, InitializeInner adds the basket button and connects the favourites to the basket.
 * The names for both tabs are set earlier, during OnAwake of the base class.
 */
using Vyx2.Shops;
using Vyx2.UI;
using Zephra.Avatars;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>The scene in which the player tries on and buys clothes for his gender.</summary>
public sealed class ClothesShopController : AvatarCustomizationControllerBase
{
    protected override void OnStart()
    {
        base.OnStart();
        Initialize();
    }

    protected override async Task InitializeInner(CancellationToken cancellationToken)
    {
        await base.InitializeInner(cancellationToken);
        // The scene may have gone while the shop was loading. Stopping here keeps a basket button
        // from being opened for it.
        cancellationToken.ThrowIfCancellationRequested();
        SetupBasket();
        FavoritesController.Setup(ShopController.Basket);
    }

    protected override string GetShopConfigId() => new GenderSpecificShopConfigId().Execute();

    protected override void SetupBeautyClinicSwitchController()
    {
        base.SetupBeautyClinicSwitchController();
        BeautyClinicSwitchController.BeautyClinicShopConfigName = new GenderSpecificBeautyClinicInClothesShopConfigId().Execute();
        // The same name as for the first load, so the clothes tab leads back to the shop that the
        // scene opened with.
        BeautyClinicSwitchController.AvatarBodyCustomizerShopConfigName = GetShopConfigId();
    }

    protected override void SetupButtonMappings()
    {
        base.SetupButtonMappings();
        Map(ButtonType.UnownedItemRenderer, OnClickedUnownedItemRenderer);
    }

    private static void OnClickedUnownedItemRenderer()
    {
        // Opens the panel for the item stored under TargetItemRelation, which must be set before
        // the click is forwarded.
        var panel = ClothesShopJokerPanel.Open(Managers.GlobalValuesManager.Get<TargetItemRelation, VYXItemRelation>()!);
        panel.FaceAdjustmentContainer = WardrobeLayout.Find(WardrobeLayout.PopupContainer);
        panel.PlaceIn(WardrobeLayout.Find(WardrobeLayout.JokerPanelContainer));
    }

    private void SetupBasket()
    {
        // Looked up before the new button opens, since afterwards the search could find the new
        // one instead.
        if (Managers.UIManager.GetFirstInstanceOf(BasketButton.LoadableId) is { } earlier)
            Managers.GlobalValuesManager.Set<LastOpenedUILoadable>(earlier);

        var button = (BasketButton)Managers.UIManager.OpenByIdAndType(BasketButton.LoadableId, typeof(BasketButton), nameof(UIConfig.FixedLayers.Back));
        button.SetBasketModel(Managers.GlobalValuesManager.Get<CurrentBasket, BasketModel>());
        // Goes through the button mapping, so the click ends in the base class's OnClickedBasket.
        button.OnButtonClicked += () => OnClickedButton(ButtonType.Basket);
        button.Transform.SetParent(WardrobeLayout.Find(WardrobeLayout.BasketButtonContainer), keepWorldPlacement: false);
    }
}
