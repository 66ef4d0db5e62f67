/*
 * A click on the avatar reaches the handler as an event and starts an asynchronous request for the
 * popup. Once the popup has arrived, it gets a view model built from the models that are in use at
 * that moment. The popup field lets a living popup block another one, and the token source ties a
 * pending request to the life of this component.
 */
using Vyx2.Shops;

namespace Vyx2.Avatars;

/// <summary>Lists the items that the avatar of a hosted shop wears. The list opens when the player clicks the avatar.</summary>
public sealed class WhatAreYouWearingController : ZephraBehaviour, IShopPopupHandler
{
    private CancellationTokenSource? opening;
    private BuyOrRemovePopup? popup;

    [NotAuthored]
    public ShopPopupController? PopupController { get; set; }

    [Authored]
    private ShopAndUGCEditorBinderBase ShopAndUGCEditorBinder { get; set; } = null!;

    protected override void OnAwake() => this.Listen<SkeletalAvatarPreviewEvent>(HandleAvatarPreviewEvent);

    protected override void OnDestroyed() => opening?.Cancel();

    private void HandleAvatarPreviewEvent(SkeletalAvatarPreviewEvent e)
    {
        // While a popup is still loading, the field does not hold it yet, so a second click passes
        // this check; the new request then cancels the pending one.
        if (e.Type == SkeletalAvatarPreviewEventType.Clicked && PopupController is not null && !popup.IsAlive())
            OpenWhatAreYouWearingPopup().Detach("What the avatar wears could not be listed");
    }

    private async Task OpenWhatAreYouWearingPopup()
    {
        opening?.Cancel();
        opening = new CancellationTokenSource();
        popup = await PopupController!.ShowTemplatePopup<BuyOrRemovePopup>(BuyOrRemovePopup.Address, ShopPopupController.ShopPopupLayer.LayerBehind, opening.Token);
        popup?.ViewModel = new BuyOrRemoveViewModel(
            removeItemsFromListWhenRemovedOrBought: false,
            destroyPopupWhenThereAreNoMoreItemsInTheList: false,
            "VYX2_SHOP_WEARINGNOW",
            ShopAndUGCEditorBinder.GetModelsInUse(),
            dispatchEvents: true);
    }
}
