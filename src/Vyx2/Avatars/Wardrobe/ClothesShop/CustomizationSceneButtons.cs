/*
 * Opens the dressing layout and connects its buttons once it has loaded. Most clicks, including
 * those on the avatar and on shop cells, become a ButtonType that the controller on the same
 * object handles. Reset and leaving need more steps and are handled here: Leave saves or undoes,
 * shows the splash screen and joins the default room.
 */
using Vyx2.Account;
using Vyx2.Rooms;
using Vyx2.Shops;
using Vyx2.UI;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Forwards clicks in a dressing scene to its controller, and takes the player back to a room when he leaves.</summary>
public sealed class CustomizationSceneButtons : ZephraBehaviour
{
    /// <summary>
    /// True while Leave runs, so that a second click on "close" or "done" does not start another
    /// save or join.
    /// </summary>
    private bool isLeaving;

    private AvatarCustomizationControllerBase Controller => this.Get<AvatarCustomizationControllerBase>()!;

    protected override void OnAwake()
    {
        this.Listen<SkeletalAvatarPreviewEvent>(OnAvatarEvent);
        this.Listen<ShopItemRendererClickedEvent>(OnCellClicked);
    }

    /// <summary>Opens the layout. Must come before the controller in the scene, which puts its shop into the open layout.</summary>
    protected override void OnStart() => DressUpAvatarUI.Open().Loaded += Wire;

    /// <summary>
    /// Runs when the layout has loaded, because its buttons are looked up by name. A button that is
    /// missing stops the wiring with an exception.
    /// </summary>
    private void Wire(UILoadable layout)
    {
        void On(string button, Action act) => layout.GetComponentByName<ButtonUI>(button)!.Clicked += act;

        On("Clothes", () => Controller.OnClickedButton(ButtonType.ClothesShopButton));
        On("Beauty", () => Controller.OnClickedButton(ButtonType.BeautyClinicButton));
        On("Reset Button", Reset);
        On("Create Looks Button", () => DressingRoomLooks.Instance?.Open());
        On("Close Button", () => Leave(saves: false).Detach("The player did not get back to a room"));
        On("Done Button", () => Leave(saves: true).Detach("The player did not get back to a room"));
        layout.GetComponentByName<UIBase>("Modes")!.Visible = layout.GetComponentByName<UIBase>("Looks place")!.Visible = false;
    }

    private void OnAvatarEvent(SkeletalAvatarPreviewEvent e)
    {
        if (e.Type == SkeletalAvatarPreviewEventType.Clicked)
            Controller.OnClickedButton(ButtonType.AvatarPreview);
    }

    /// <summary>
    /// Every type other than Owned is treated as an unowned item.
    /// </summary>
    private void OnCellClicked(ShopItemRendererClickedEvent e) =>
        Controller.OnClickedButton(e.Type == ItemRendererEventType.Owned ? ButtonType.OwnedItemRenderer : ButtonType.UnownedItemRenderer);

    private void Reset()
    {
        if (!Controller.AvatarPreview.IsInitialized)
            return;

        CloseJokerPanel.Dispatch();
        Controller.AvatarPreview.ResetAvatarModel();
        // Comes after the model is reset, so that an open list of worn items is shown again for
        // the restored outfit.
        Controller.OnClickedButton(ButtonType.Reset);
    }

    private async Task Leave(bool saves)
    {
        if (isLeaving)
            return;

        isLeaving = true;
        try
        {
            // If saving is refused or fails, the player stays in the scene. The finally block
            // clears the flag, so he can try again.
            if (saves && !await Save(Controller.AvatarPreview))
                return;
            if (!saves)
                await Controllers.Get<AvatarSavingController>().UndoFailedSave(Controller.AvatarPreview, Controller.AvatarPreview.ResetAvatarModel);

            // The controller answers this by showing the splash screen, which covers the change of
            // rooms.
            Controller.OnClickedButton(ButtonType.Close);
            // Joining does not use Lifetime, so destroying this object meanwhile does not cancel
            // it. If no room is joined, the splash screen must go again, or it would cover the
            // scene.
            if (!await ChatRoomManager.Instance.JoinDefaultRoom(CancellationToken.None))
                EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.HIDE_SPLASH_SCREEN));
        }
        finally
        {
            isLeaving = false;
        }
    }

    /// <summary>Saves the avatar. Returns false if it still wears items that the player does not own, or if saving fails.</summary>
    private async Task<bool> Save(SkeletalAvatarPreview preview)
    {
        // An unchanged outfit needs no saving, unless an earlier save failed. In that case it is
        // tried again.
        if (!preview.HasInventoryItemsChanged() && !preview.HasFailedToSave)
            return true;

        var handler = new WardrobeBuyOrRemoveHandler();
        // FindMissing runs only if the sequence reports no unowned items. Either check can stop
        // the save.
        if ((await new BuyOrRemoveSequence().Run(handler, Lifetime)).StillContainsUnownedItems || (await handler.FindMissing(Lifetime)).Count > 0)
            return false;

        // Clicks are blocked only from here on, because the player has to answer the buy-or-remove
        // step before.
        ClickBlocker.Show();
        try
        {
            return await Controllers.Get<AvatarSavingController>().SaveOrApologize(preview);
        }
        finally
        {
            ClickBlocker.Hide();
        }
    }
}
