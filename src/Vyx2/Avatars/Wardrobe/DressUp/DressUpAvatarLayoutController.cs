using Vyx2.Shops;
using Zephra.Hud;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Adds the buttons "done", "reset" and favourites to the screen around a hosted clothes shop.</summary>
public sealed class DressUpAvatarLayoutController : ShopWithLoadableLayoutController
{
    private ButtonUI? createLooksButton;
    private ContainerUI? favoritesButtonContainer;
    private FavoritesBasketCounter? favoritesBasketCounter;
    private (bool CreateLooks, bool Favorites) shownButtons;
    private bool isLeaving;

    protected override RectTransform? ColorPickerContainer => ContainingLayout!.GetComponentByName<ContainerUI>("Color Drawer")?.RectTransform;

    private DressUpShopToAvatarBinder Binder => this.Get<DressUpShopToAvatarBinder>()!;

    public void SetupDressUpUI(bool hasCreateLooksButton, bool hasFavoritesButton)
    {
        shownButtons = (hasCreateLooksButton, hasFavoritesButton);
        UpdateDressUpSpecificUI();
    }

    public void UpdateDressUpSpecificUI()
    {
        createLooksButton.OrNull()?.Visible = shownButtons.CreateLooks;
        favoritesButtonContainer.OrNull()?.Visible = shownButtons.Favorites;
    }

    /// <summary>Closes the shop without saving, but asks first if the player has put on items of his own.</summary>
    public override void Close() => Leave().Detach("The shop did not close");

    protected override UILoadable CreateLayout() => DressUpAvatarUI.Open();

    protected override void SetupUI()
    {
        base.SetupUI();
        Wire("Done Button", Binder.DoneButtonClicked);
        Wire("Reset Button", OnClickedResetButton);
        Wire("Favorites Button", () => EventBus.Instance.Publish(new FavoritesBasketEvent(FavoritesBasketEvent.EventType.ClickedBasketButton)));
        createLooksButton = Wire("Create Looks Button", () => Log.Info("ToDo: OnClickedCreateLooksButton"));
        favoritesButtonContainer = ContainingLayout!.GetComponentByName<ContainerUI>("Favorites Button Container (new)");
        favoritesBasketCounter = new FavoritesBasketCounter(ContainingLayout.GetComponentByName<TextUI>("Favorites Counter Textfield")!);
        ColorPickerContainer?.SceneObject.AddComponent<ShopDrawer>().Shop = ShopContainer;
        UpdateDressUpSpecificUI();
    }

    protected override void Release()
    {
        favoritesBasketCounter?.Dispose();
        base.Release();
    }

    private async Task Leave()
    {
        if (isLeaving)
            return;

        isLeaving = true;
        try
        {
            var keeps = Binder.HasOwnThingsPutOn() ? await KeepOnQuestion.Ask(Lifetime) : false;
            if (keeps == true)
                Binder.DoneButtonClicked();
            else if (keeps == false)
                await UndoFailedSaveAndClose();
        }
        finally
        {
            isLeaving = false;
        }
    }

    private async Task UndoFailedSaveAndClose()
    {
        await Controllers.Get<AvatarSavingController>().UndoFailedSave(Binder.AvatarPreview, Binder.ResetButtonClicked);
        base.Close();
    }

    private ButtonUI? Wire(string buttonName, Action onClicked)
    {
        var button = ContainingLayout!.GetComponentByName<ButtonUI>(buttonName);
        button?.Clicked += onClicked;
        return button;
    }

    private void OnClickedResetButton()
    {
        EventBus.Instance.Publish(new CloseColorPickerViewEvent());
        Binder.ResetButtonClicked();
    }
}
