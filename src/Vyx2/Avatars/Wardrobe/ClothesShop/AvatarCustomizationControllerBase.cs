/*
 * Loads a shop into the wardrobe layout and turns button clicks into actions on that shop, the
 * basket and the list of worn items. OnAwake registers the controller as the current one, prepares
 * the tab switch and maps the buttons; Initialize then starts loading the first shop. A tab click
 * goes through SwitchTo, which hands the swap to BeautyClinicSwitchController and marks the tab.
 * Subclasses choose the shop names, extend the mappings and add steps after loading.
 */
using Vyx2.Account;
using Vyx2.Shops;
using Vyx2.UI;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>The common part of the clothes shop and the dressing room: a shop with two tabs beside the avatar, and their buttons.</summary>
public abstract class AvatarCustomizationControllerBase : ButtonMappable
{
    /// <summary>
    /// The switch controller looks up the shop that it has to close by this id.
    /// </summary>
    private const string ShopLoadableId = "32d221b6-a471-4437-8857-2d0ccc92ae08";

    private WhatAreYouWearingSelectorController whatAreYouWearingController = null!;

    public enum ShopTab
    {
        Clothes = 0,
        Faceparts = 1,
    }

    public SkeletalAvatarPreview AvatarPreview { get; set; } = null!;

    protected BeautyClinicSwitchController BeautyClinicSwitchController { get; private set; } = null!;

    /// <summary>
    /// Starts loading without waiting for it. The work is tied to Lifetime, and a failure is
    /// reported through Detach.
    /// </summary>
    public void Initialize() => InitializeInner(Lifetime).Detach($"{GetType().Name} shows no shop");

    protected static void SetActiveTab(ShopTab tab)
    {
        // Without a loaded layout there are no tabs to mark, so the call does nothing.
        if (Managers.UIManager.GetFirstInstanceOf(WardrobeLayout.Id) is not { } layout || !layout.IsLoaded())
            return;

        WardrobeLayout.MarkTab(layout, WardrobeModel.Tab.Clothes, tab == ShopTab.Clothes);
        WardrobeLayout.MarkTab(layout, WardrobeModel.Tab.Beauty, tab == ShopTab.Faceparts);
    }

    protected virtual Task InitializeInner(CancellationToken cancellationToken) => LoadShop(cancellationToken);

    protected async Task LoadShop(CancellationToken cancellationToken)
    {
        await ShopUtility.OpenShopUsingContainingLayout(
            GetShopConfigId(), WardrobeLayout.Id, WardrobeLayout.ShopContainer, isGenderSpecific: true, cancellationToken);
        // Marked only after the wait, because SetActiveTab skips a layout that is not loaded.
        SetActiveTab(ShopTab.Clothes);
    }

    protected virtual string GetShopConfigId() => new GenderSpecificDressingRoomConfigId().Execute();

    /// <summary>Prepares the switch between the two tabs. Overrides must also set the names of the two shops.</summary>
    protected virtual void SetupBeautyClinicSwitchController()
    {
        BeautyClinicSwitchController = this.Get<BeautyClinicSwitchController>()!;
        BeautyClinicSwitchController.ShopLoadableId = ShopLoadableId;
    }

    protected virtual void SetupButtonMappings()
    {
        Map(ButtonType.Close, () => EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.SHOW_SPLASH_SCREEN_WITH_NEWS)));
        Map(ButtonType.AvatarPreview, OnClickedAvatar);
        Map(ButtonType.Reset, OnClickedReset);
        Map(ButtonType.Basket, OnClickedBasket);
        // The switch controller is read at the moment of the click, not when the button is mapped.
        Map(ButtonType.BeautyClinicButton, () => SwitchTo(ShopTab.Faceparts, BeautyClinicSwitchController.SwitchToBeautyClinic));
        Map(ButtonType.ClothesShopButton, () => SwitchTo(ShopTab.Clothes, BeautyClinicSwitchController.SwitchToAvatarBodyCustomizer));
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        CurrentAvatarCustomizationController.Value = this;
        SetupBeautyClinicSwitchController();
        SetupButtonMappings();
        // The selector receives the preview that is set at this moment, so AvatarPreview must be
        // assigned before OnAwake runs.
        whatAreYouWearingController = new WhatAreYouWearingSelectorController(AvatarPreview);
    }

    protected override void OnDestroyed()
    {
        // Another controller may have registered itself before this one is destroyed. Its entry
        // must stay.
        if (CurrentAvatarCustomizationController.Value == this)
            CurrentAvatarCustomizationController.Value = null;
        whatAreYouWearingController.Destroy();
        FavoritesController.CleanUp();
        base.OnDestroyed();
    }

    private static void SwitchTo(ShopTab tab, Action switchShop)
    {
        CloseJokerPanel.Dispatch();
        // This only starts the swap, so the tab is marked while the old shop is still sliding out.
        switchShop();
        SetActiveTab(tab);
    }

    /// <summary>
    /// Ends work on the selected item: closes both editors, clears the selection and closes the
    /// item panel.
    /// </summary>
    private static void LetGoOfItem()
    {
        UIUtility.TryCloseUiOnScene(ColorPickerLoadable.Id);
        UIUtility.TryCloseUiOnScene(FaceAdjustmentWindowBase.LOADABLE_ID);
        Selection.Item = null;
        CloseJokerPanel.Dispatch();
    }

    private void OnClickedAvatar()
    {
        // A click on the avatar toggles the list of worn items. The basket and the item editors
        // make way in both cases.
        Managers.UIManager.GetFirstInstanceOf<BasketViewController>()?.Close();
        LetGoOfItem();
        if (whatAreYouWearingController.IsEnabled)
            whatAreYouWearingController.Close();
        else
            whatAreYouWearingController.Show();
    }

    private void OnClickedReset()
    {
        if (!whatAreYouWearingController.IsEnabled)
            return;

        // Closing and showing again makes an open list start afresh from the avatar. A closed list
        // stays closed.
        whatAreYouWearingController.Close();
        whatAreYouWearingController.Show();
    }

    private void OnClickedBasket()
    {
        whatAreYouWearingController.Close();
        LetGoOfItem();
        // A second click must not open another basket on top of the first.
        if (!ShopUtility.BasketIsOpen())
            ShopUtility.OpenBasketForCurrentShopInContainer(WardrobeLayout.PopupContainer);
    }
}
