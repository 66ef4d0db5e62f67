/*
 * Holds the state of the creation screen and moves it on commands and AvatarCreatorEvents.
 * Choosing a gender only raises GenderSelected; the step to dressing happens when a
 * GENDER_SELECTED event comes back, which also loads the shop. Next clears the shop and either
 * opens the name panel or, for a signed-in player with a profile, publishes the event to create
 * his avatar. Back undoes one step at a time. Dispose cancels the token that the asynchronous work
 * shares and ends the subscriptions.
 */
using Vyx2.Avatars;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Analytics;
using Zephra.Assets;
using Zephra.Avatars;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>Leads a new player through three steps: he chooses an avatar, dresses it and names it. Other code saves the avatar.</summary>
public sealed partial class AvatarCreationViewModel : ViewModel
{
    private readonly IEventBus eventBus;
    private readonly AvatarCreationShop shop;
    private readonly CancellationTokenSource work = new();

    private AvatarController? avatarController;

    public AvatarCreationViewModel(IEventBus eventBus, IViewManager viewManager, IConfigProvider config, IPaymentsController payments)
    {
        this.eventBus = eventBus;
        shop = new AvatarCreationShop(viewManager);
        eventBus.BindToEvent<AvatarCreatorEvent>(OnAvatarCreatorEvent);

        BackCommand = new RelayCommand(GoBack, () => State is AvatarCreationState.CustomizeAvatar or AvatarCreationState.CreateUserName);
        NextCommand = new RelayCommand(GoNext, () => State == AvatarCreationState.CustomizeAvatar);
        SelectedGenderCommand = new RelayCommand<string>(gender => SelectGender(gender!), _ => State == AvatarCreationState.SelectGender);
        RandomizeAvatarCommand = new RelayCommand(RandomizeAvatar, () => AvatarItemsUpdated);
        RandomizePreMadeBoyCommand = new RelayCommand(RandomizePreMadeBoyAvatar, () => BoyAvatarItemsLoaded);
        RandomizePreMadeGirlCommand = new RelayCommand(RandomizePreMadeGirlAvatar, () => GirlAvatarItemsLoaded);

        // On phones the flag is false whatever the configuration says, and the pet is then not
        // requested.
        GiftCertificateFlag = !Platform.IsMobile && config.Get(OpenGiftVipPurchaseScreenEventHandler.FlagKey, false);
        if (GiftCertificateFlag)
            GetPetImage(payments).Detach("The pet of the gift is not shown");
    }

    /// <summary>Raised with the chosen gender. The receiver shows that avatar and then publishes an <see cref="AvatarCreatorEvent"/>.</summary>
    public event EventHandler<string>? GenderSelected;

    /// <summary>Raises a change even if the state stays the same, so that the player can choose again after a failure.</summary>
    public AvatarCreationState State
    {
        get;
        set
        {
            SetField(ref field, value, forcePropertyChange: true);
            // The conditions of both commands read State, so they have to be asked again after
            // each change.
            BackCommand.RaiseCanExecuteChanged();
            NextCommand.RaiseCanExecuteChanged();
        }
    }

    public string UserName { get; private set => SetField(ref field, value); } = "";

    public string? SelectedGender { get; private set => SetField(ref field, value); }

    public bool ShopLoaded { get; private set => SetField(ref field, value); }

    public Transform? ShopContainerTransform { get; set; }

    public ICommand BackCommand { get; }

    public ICommand NextCommand { get; }

    public ICommand<string> SelectedGenderCommand { get; }

    /// <summary>
    /// Sets the gender without raising GenderSelected, so no avatar is dressed yet. An empty name
    /// keeps the present UserName, whereas SetUsername also accepts an empty one to clear it.
    /// </summary>
    public AvatarCreationViewModel WithContext(string? userName, string? gender)
    {
        (State, SelectedGender) = (AvatarCreationState.SelectGender, gender);
        if (!string.IsNullOrEmpty(userName))
            UserName = userName;
        return this;
    }

    public void SetUsername(string userName) => UserName = userName;

    public override void Dispose()
    {
        // Signals the shop and profile requests still under way to stop.
        work.Cancel();
        eventBus.UnbindFromEvent<AvatarCreatorEvent>(OnAvatarCreatorEvent);
        LeaveStands();
        AvatarCreationShop.CleanupShopRelated();
        base.Dispose();
    }

    private static void Traverse(string step, string source) =>
        Managers.AnalyticsPathManager.TraversePath(QuillfenPathConstants.PATH_AVATAR_CREATION, step, source);

    /// <summary>
    /// Leaves State alone: it changes only when the receiver has the avatar ready and
    /// GENDER_SELECTED arrives. If loading the clothes fails, no such event comes and the player
    /// can choose again.
    /// </summary>
    private void SelectGender(string gender)
    {
        SelectedGender = gender;
        GenderSelected?.Invoke(this, gender);
    }

    private void OnAvatarCreatorEvent(AvatarCreatorEvent e)
    {
        if (e.Type == AvatarCreatorEventType.GENDER_SELECTED)
            GoToCustomizeAvatar(e.GetGender);

        // The player goes back from the name panel, which was opened again after a failure.
        if (e.Type == AvatarCreatorEventType.OPEN && State == AvatarCreationState.CreateUserName)
            State = AvatarCreationState.CustomizeAvatar;
    }

    private void GoToCustomizeAvatar(string? gender)
    {
        SelectedGender = gender;
        // Without a gender, State stays as it is and the player is sent to the login screens
        // instead.
        if (string.IsNullOrWhiteSpace(gender))
        {
            Report.Error("The new avatar has no gender, so that no shop fits it");
            eventBus.Publish(new ScreenEvent(ScreenEventType.SHOW_LOGIN_OR_HISTORY));
            return;
        }

        // The step changes before the clothes have loaded; ShopLoaded is set only after shop.Show
        // has succeeded.
        State = AvatarCreationState.CustomizeAvatar;
        SetupShop(gender).Detach("The clothes for the first avatar could not be shown");
    }

    private async Task SetupShop(string gender)
    {
        if (await shop.Show(gender, ShopContainerTransform, avatarController, work.Token))
            ShopLoaded = true;
    }

    private void GoNext()
    {
        // Repeats the command's condition, so that a call in another state starts nothing.
        if (State == AvatarCreationState.CustomizeAvatar)
            GoToCreateUserName().Detach("The new player could not be asked for a name");
    }

    private async Task GoToCreateUserName()
    {
        // Has to come before the wait for the profile, since HandleExistingUserFromDifferentGame
        // gives up in any other state. It also disables Next, so that a second click does not
        // start this step twice.
        State = AvatarCreationState.CreateUserName;
        AvatarCreationShop.CleanupShopRelated();
        if (Managers.GlobalValuesManager.Get<CurrentAvatarPreview, AvatarPreview>()?.PreviewCamera is { } camera)
            PreviewCameraController.Instance.FocusOnBody(camera);
        avatarController?.TriggerEmote("lvlup");

        if (!Current.IsSignedIn)
            ShowGuestNamePanel(CurrentCountryModel.GetOrChooseDefault());
        else
            await HandleExistingUserFromDifferentGame(work.Token);
    }

    /// <summary>Skips the name panel for a player who already has a name. Does nothing if he has gone back to his avatar meanwhile.</summary>
    private async Task HandleExistingUserFromDifferentGame(CancellationToken token)
    {
        // If the service does not answer, the profile of the sign-in still tells that he has a name. With a new name he would get a second account.
        var session = DataModels.Get<UserSession>();
        var profile = await Controllers.Get<LoginController>().SetLoginProfile(session, token) ?? session.Profile;
        if (State != AvatarCreationState.CreateUserName)
            return;

        // Neither the service nor the session gave a profile here, so the player has to enter a
        // name in the panel.
        if (profile is null)
            ShowGuestNamePanel(CurrentCountryModel.OrDefault);
        else
            eventBus.Publish(new AvatarCreatorEvent(AvatarCreatorEventType.CREATE_AVATAR_FOR_EXISTING_USER));
    }

    /// <summary>
    /// The panel's own back button calls LeaveNamePanel directly, so it records no step in the
    /// analytics, unlike GoBack.
    /// </summary>
    private void ShowGuestNamePanel(CountryModel country) => GuestNamePanelController.Open(country.Culture).OnBackClicked += LeaveNamePanel;

    /// <summary>
    /// Goes back one step per call: from CreateUserName to CustomizeAvatar, and from there to the
    /// choice of avatars. In the other states nothing happens.
    /// </summary>
    private void GoBack()
    {
        if (State == AvatarCreationState.CreateUserName)
        {
            LeaveNamePanel();
            Traverse(QuillfenPathConstants.STEP_CUSTOMIZE_AVATAR, QuillfenPathConstants.CLIENT_SOURCE_ZEPHRA);
        }
        else if (State == AvatarCreationState.CustomizeAvatar)
        {
            GoToSelectGender();
            Traverse("select_gender", QuillfenPathConstants.CLIENT_SOURCE_ZEPHRA);
        }
    }

    private void LeaveNamePanel()
    {
        State = AvatarCreationState.CustomizeAvatar;
        GuestNamePanelController.CloseAll();
    }

    private void GoToSelectGender()
    {
        State = AvatarCreationState.SelectGender;
        // Has to follow the change of State above: the controller sets State again, and for a
        // signed-in player with a name it becomes WelcomeSign instead of SelectGender.
        CurrentLoginFlowController.Value?.OnBackButtonPressedInAvatarCustomizer();
        eventBus.Publish(new ScreenEvent(ScreenEventType.SHOW_LOGIN_SCREEN));
        // GoBack records the same step once more with its own source, so one click on Back gives
        // two calls.
        Traverse("select_gender", QuillfenPathConstants.CLIENT_SOURCE_GAME);
    }
}
