using Vyx2.Creations;
using Vyx2.Shops;
using Zephra.Hud;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Adds the buttons "done", "reset" and favourites to the screen around a hosted clothes shop.</summary>
public sealed class DressUpAvatarLayoutController : ShopWithLoadableLayoutController, IUnsavedWork
{
    private ButtonUI? createLooksButton;
    private ContainerUI? favoritesButtonContainer;
    private FavoritesBasketCounter? favoritesBasketCounter;
    private (bool CreateLooks, bool Favorites) shownButtons;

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

    /// <summary>Asks the player whether he keeps on the things of his own that he has put on. If so, they are saved before he goes.</summary>
    public Task<bool> MayLeave() =>
        KeepOnQuestion.MayLeave(Binder.AvatarPreview, Binder.HasOwnThingsPutOn, Binder.SaveUnlessUnowned, Binder.ResetButtonClicked, Lifetime);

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
        if (await MayLeave())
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
