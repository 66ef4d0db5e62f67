/*
 * Publishes clicks on the wardrobe's buttons as WardrobeUIEvents, and redraws the tabs, the mode
 * switch and the Done and Reset buttons. SetupComponents connects the buttons and subscribes to
 * the model. After that, UpdateTabs and UpdateOwnedUnowedToggle draw the whole current state and
 * not just the change, so they can be called at any time and in any order. The model's setters
 * raise nothing, so code that changes the mode or tab must then call RaiseCurrentModeUpdated or
 * RaiseSelectedTabUpdated to have it shown.
 */
using Vyx2.Quests;
using Vyx2.Shops;
using Vyx2.UI;
using Zephra.Shops;
using Zephra.UI;
using static Vyx2.Avatars.WardrobeUIEvent;

namespace Vyx2.Avatars;

/// <summary>The wardrobe's screen, without logic: it publishes clicks, and shows the state of the <see cref="WardrobeModel"/>.</summary>
public sealed class WardrobeUI : UILoadable
{
    private const string CloseButton = "de02a020-e941-481c-8f32-a3841d69f455";
    private const string ClothesButton = "16f991bf-96ac-4063-b73b-0a2d4eed2f68";
    private const string BeautyButton = "7268b94a-47a9-4f4a-b469-90bc72a9e115";
    private const string LooksButton = "129fa87d-88ab-496e-a73c-885cc4bead12";
    private const string ShopModeButton = "074360ef-2303-4ed1-8fc0-198ef57faad6";
    private const string OwnedModeButton = "6ac13ebd-d80e-4fa5-b8cb-d2885d86775a";
    private const string ResetButton = "1bf70360-8374-4f51-8601-d973a26f8cc0";
    private const string OwnedModeChosen = "1a5b3613-74fe-4416-9a9c-dec4dd8c0cfb";
    private const string ShopModeChosen = "2f2599d1-5df9-44b6-ada6-bdfe6bb8d58a";
    private const string Modes = "310491be-3f12-4758-a1b9-72a739b3d721";

    private readonly WardrobeModel wardrobeModel = WardrobeModel.Instance;
    /// <summary>
    /// The kinds of popup that are open now. A set holds each kind once, so one closing event is
    /// enough even if the same kind was announced twice.
    /// </summary>
    private readonly HashSet<WardrobePopupType> popupsOpen = [];
    private ButtonUI? doneButton;
    private ButtonUI? resetButton;

    public WardrobeUI() => (ResourceId, Id) = (WardrobeLayout.ResourceId, WardrobeLayout.Id);

    public BasketButton? FavoritesBasketButton { get; private set; }

    /// <summary>Whether the wardrobe is about to close. "Done" goes first, since the room has its chat field there, which a late click would open.</summary>
    [NotAuthored]
    public bool IsLeaving
    {
        get;
        set
        {
            field = value;
            UpdateOwnedUnowedToggle();
        }
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        this.Listen<LooksEvent>(HandleLooksEvent);
        this.Listen<WardrobePopupEvent>(HandleWardrobePopup);
        this.Listen<WardrobePopupClosedEvent>(HandleWardrobePopupClosed);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        SceneObject.AddComponent<SquareWindowFitter>();
        doneButton = Announce(WardrobeLayout.DoneButton, EventType.ClickedDoneButton);
        Announce(CloseButton, EventType.ClickedBackButton);
        Announce(ClothesButton, EventType.ClickedClothesTab);
        Announce(BeautyButton, EventType.ClickedBeautyTab);
        Announce(LooksButton, EventType.ClickedLooksTab);
        Announce(ShopModeButton, EventType.ClickedGoToShopModeButton);
        Announce(OwnedModeButton, EventType.ClickedGoToDressingroomModeButton);
        resetButton = Part<ButtonUI>(ResetButton);
        resetButton.Clicked += OnClickedResetBtn;

        // Without an editor, the wardrobe would close and never return after a click on this button.
        var createLookBtn = Announce(WardrobeLayout.CreateLooksButton, EventType.ClickedCreateLookButton);
        createLookBtn.Visible = DressingRoomLooks.Instance is not null;
        createLookBtn.Clicked += () => Complete(IntroQuestId.intro_quest_2022_dressup_1_LooksButton);

        // The model is a shared asset and not owned by this screen, so OnDisposed must remove both
        // handlers. Otherwise the model would go on calling a closed screen.
        wardrobeModel.CurrentModeUpdated += UpdateOwnedUnowedToggle;
        wardrobeModel.SelectedTabUpdated += UpdateTabs;
        UpdateTabs();
        CreateFavoritesBasketButton();
        IntroQuest.TryShowUi(IntroQuestId.intro_quest_2022_dressup_1_ShopContainer);
    }

    protected override void OnDisposed()
    {
        VyxAvatarModel.Active?.ClearUndoHistory();
        wardrobeModel.CurrentModeUpdated -= UpdateOwnedUnowedToggle;
        wardrobeModel.SelectedTabUpdated -= UpdateTabs;
        base.OnDisposed();
    }

    /// <summary>
    /// Uses no token of this screen, because the screen closes when the looks editor opens, and the
    /// step must not be cancelled by that.
    /// </summary>
    private static void Complete(IntroQuestId step) => IntroQuest.TryComplete(CancellationToken.None, step).Detach("A step of the intro was lost");

    private ButtonUI Announce(string buttonId, EventType type)
    {
        var button = Part<ButtonUI>(buttonId);
        button.Clicked += () => Publish(type);
        return button;
    }

    private void Publish(EventType type) => EventBus.Instance.Publish(new WardrobeUIEvent(type, this));

    private void CreateFavoritesBasketButton()
    {
        FavoritesBasketButton = (BasketButton)Managers.UIManager.OpenByIdAndType(BasketButton.LoadableId, typeof(BasketButton), nameof(UIConfig.FixedLayers.Back));
        UIUtility.MoveUiIntoContainer(GetComponentById(WardrobeLayout.BasketButtonContainer), FavoritesBasketButton);
        FavoritesBasketButton.OnButtonClicked += () => Publish(EventType.ClickedFavoritesBasketButton);
        // Announces the button only once it has loaded, so that listeners do not get it half
        // built.
        FavoritesBasketButton.Loaded += _ => Publish(EventType.FavoritesButtonCreated);
    }

    /// <summary>
    /// Closes the tools that adjust the avatar, then resets the avatar, and publishes the click
    /// last. Listeners rely on this order: the list of worn items closes at this event and checks
    /// the avatar for unowned items, which must be the reset one. Without an initialized preview
    /// nothing happens, and no event is published.
    /// </summary>
    private void OnClickedResetBtn()
    {
        if (SkeletalAvatarPreview.Instance is not { IsInitialized: true } preview)
            return;

        CloseJokerPanel.Dispatch();
        UIUtility.TryCloseUiOnScene(ColorPickerLoadable.Id);
        UIUtility.TryCloseUiOnScene(FaceAdjustmentWindowBase.LOADABLE_ID);
        preview.ResetAvatarModel();
        Publish(EventType.ClickedResetButton);
    }

    private void UpdateTabs()
    {
        foreach (var tab in Enum.GetValues<WardrobeModel.Tab>())
            WardrobeLayout.MarkTab(this, tab, tab == wardrobeModel.SelectedTab);
        UpdateOwnedUnowedToggle();
    }

    private void UpdateOwnedUnowedToggle()
    {
        // Popup events and IsLeaving can arrive before the parts exist. Their state is stored
        // first, so a later call still draws it.
        if (!IsLoaded())
            return;

        // A reset would take off what the list goes on offering.
        var mustChoose = popupsOpen.Contains(WardrobePopupType.BuyOrRemove);
        resetButton?.IsInteractable = !mustChoose;
        doneButton?.IsInteractable = !mustChoose;
        doneButton?.Visible = !IsLeaving;
        Part(OwnedModeChosen).Visible = wardrobeModel.CurrentMode == WardrobeModel.Mode.Dressingroom;
        Part(ShopModeChosen).Visible = wardrobeModel.CurrentMode == WardrobeModel.Mode.Shop;
        // The mode switch needs both conditions. If two kinds of popup are open and one closes,
        // the count falls from 2 to 1 and the switch stays hidden. On the Looks tab it is hidden
        // even with no popup open.
        Part(Modes).Visible = popupsOpen.Count == 0 && wardrobeModel.SelectedTab != WardrobeModel.Tab.Looks;
    }

    private void HandleWardrobePopup(WardrobePopupEvent e)
    {
        popupsOpen.Add(e.Type);
        UpdateOwnedUnowedToggle();
    }

    private void HandleWardrobePopupClosed(WardrobePopupClosedEvent e)
    {
        popupsOpen.Remove(e.Type);
        UpdateOwnedUnowedToggle();
    }

    /// <summary>
    /// WardrobeSpawner destroys the wardrobe at the same event and creates a new one at
    /// LooksClosed, so this screen is not reused afterwards.
    /// </summary>
    private void HandleLooksEvent(LooksEvent e)
    {
        if (e.Type == LooksEvent.EventType.LooksIsOpening)
            Close();
    }
}
