using Vyx2.Account;
using Vyx2.Rooms;
using Vyx2.Shops;
using Vyx2.UI;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Tells the controller of a dressing scene what the player clicks, and leads him back to a room.</summary>
public sealed class CustomizationSceneButtons : ZephraBehaviour
{
    private bool isLeaving;

    private AvatarCustomizationControllerBase Controller => this.Get<AvatarCustomizationControllerBase>()!;

    protected override void OnAwake()
    {
        this.Listen<SkeletalAvatarPreviewEvent>(OnAvatarEvent);
        this.Listen<ShopItemRendererClickedEvent>(OnCellClicked);
    }

    /// <summary>It stands before the controller in a scene, which puts its shop into the screen that it finds.</summary>
    protected override void OnStart() => DressUpAvatarUI.Open().Loaded += Wire;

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

    private void OnCellClicked(ShopItemRendererClickedEvent e) =>
        Controller.OnClickedButton(e.Type == ItemRendererEventType.Owned ? ButtonType.OwnedItemRenderer : ButtonType.UnownedItemRenderer);

    private void Reset()
    {
        if (!Controller.AvatarPreview.IsInitialized)
            return;

        CloseJokerPanel.Dispatch();
        Controller.AvatarPreview.ResetAvatarModel();
        Controller.OnClickedButton(ButtonType.Reset);
    }

    private async Task Leave(bool saves)
    {
        if (isLeaving)
            return;

        isLeaving = true;
        try
        {
            if (saves && !await Save(Controller.AvatarPreview))
                return;
            if (!saves)
                await Controllers.Get<AvatarSavingController>().UndoFailedSave(Controller.AvatarPreview, Controller.AvatarPreview.ResetAvatarModel);

            Controller.OnClickedButton(ButtonType.Close);
            if (!await ChatRoomManager.Instance.JoinDefaultRoom(CancellationToken.None))
                EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.HIDE_SPLASH_SCREEN));
        }
        finally
        {
            isLeaving = false;
        }
    }

    /// <summary>False while the avatar wears what is not the player's, and where it could not be saved.</summary>
    private async Task<bool> Save(SkeletalAvatarPreview preview)
    {
        if (!preview.HasInventoryItemsChanged() && !preview.HasFailedToSave)
            return true;

        var handler = new WardrobeBuyOrRemoveHandler();
        if ((await new BuyOrRemoveSequence().Run(handler, Lifetime)).StillContainsUnownedItems || (await handler.FindMissing(Lifetime)).Count > 0)
            return false;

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
