using Engine.Drawing;
using Vyx2.Avatars;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Analytics;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>Runs the scene in which players sign in and new players create their first avatar.</summary>
public sealed class LoginFlowController : Component
{
    /// <summary>The look of each avatar when the player last went on to another one.</summary>
    private readonly Dictionary<VyxAvatarModel, SimpleVyxAvatarItemModel[]> looks = [];

    private AvatarCreationViewModel? viewModel;
    private VyxAvatarModel? dressed;

    /// <summary>Whether the stage is shown, so that the loading screen is gone.</summary>
    public bool HasOpened => viewModel is not null;

    /// <summary>Whether the player can choose an avatar: the screen is open, and both avatars are dressed.</summary>
    public bool IsReady => AvatarCreatorController.IsInitialized && App.Scenes.FindAll<AvatarSelector>().TrueForAll(IsDressed);

    [Authored]
    private AvatarCreatorController AvatarCreatorController { get; set; } = null!;

    [Authored]
    private SkeletalAvatarPreview SkeletalAvatarPreview { get; set; } = null!;

    [Authored]
    private AvatarController AvatarController { get; set; } = null!;

    /// <summary>The camera for the blurred background behind the preview.</summary>
    [Authored]
    private Camera BackdropCamera { get; set; } = null!;

    /// <summary>Gives the gender of the avatar that is being created.</summary>
    public string? GetCurrentGender() => VyxAvatarModel.Active?.Gender;

    public void SetGenderSelectEnabled(bool selectEnabled) => WhenScreenIsOpen(() => AvatarCreatorController.SetGenderSelectEnabled(selectEnabled));

    /// <summary>
    /// Lets a player create an avatar who has signed in but has none in this game. If the game ended while his avatar was being saved, he goes on with
    /// that one.
    /// </summary>
    public void OnLoggedInWithNoAvatar()
    {
        Managers.AnalyticsPathManager.TraversePath(QuillfenPathConstants.PATH_LOGIN, "select_gender", QuillfenPathConstants.CLIENT_SOURCE_GAME);
        WhenScreenIsOpen(() =>
        {
            OfferChoice();
            AvatarCreatorController.SetGenderSelectEnabled(true);
            EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.HIDE_SPLASH_SCREEN));
            if (UnsavedFirstLook.Find() is { } look)
                GoOnWith(look);
        });
    }

    public void OnBackButtonPressedInAvatarCustomizer()
    {
        OfferChoice();
        AvatarCreatorController.UpdateModel(GetCurrentGender());
    }

    /// <summary>Shows the avatar of the given gender in the preview instead of on the stage, so that the player can dress it.</summary>
    public async Task Dress(string gender, CancellationToken token)
    {
        // On a slow line, the player would otherwise begin to log in before the clothes come.
        EventBus.Instance.Publish(new ScreenEvent(ScreenEventType.CLOSE_LOGIN_SCREEN));

        CurrentAvatarGenderTagId.Value = CurrentAvatarGenderTagId.GetGenderShopTag(gender);
        AvatarCreatorController.SetGender(gender);
        RememberLook();
        var model = AvatarCreatorController.GetAvatarModel(gender)!;
        try
        {
            UpdateModelWithShopItems(model, await AvatarCreatorItemsManager.GetAvatarCreatorItems(token));
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            OfferChoice();
            EventBus.Instance.Publish(new ScreenEvent(ScreenEventType.SHOW_LOGIN_SCREEN));
            EventBus.Instance.Publish(new GenericErrorPopupEvent { Body = "ZEP_GENERIC_ERROR" });
            throw;
        }

        foreach (var look in looks.GetValueOrDefault(model) ?? [])
        {
            if (model.GetAllItems().Find(item => item.ItemId == look.ItemId) is VYXItemRelation item)
                WornThings.TakeLook(item, look);
        }

        dressed = model;
        SkeletalAvatarPreview.SetSelectedAvatar(model);
        ShowPreview(true);
        EventBus.Instance.Publish(new AvatarCreatorEvent(AvatarCreatorEventType.GENDER_SELECTED, gender));
        Managers.AnalyticsPathManager.TraversePath(
            QuillfenPathConstants.PATH_AVATAR_CREATION, QuillfenPathConstants.STEP_CUSTOMIZE_AVATAR, QuillfenPathConstants.CLIENT_SOURCE_GAME);
    }

    protected override void OnStarted()
    {
        ShowPreview(false);
        OpenAvatarCreationUI(Lifetime).Detach("The screen for new avatars could not be opened");
    }

    protected override void OnCreated() => CurrentLoginFlowController.Value = this;

    protected override void OnRemoved()
    {
        AvatarCreatorController.SkeletalAvatarSelectedEvent -= OnSkeletalAvatarSelected;
        viewModel?.GenderSelected -= OnSkeletalAvatarSelected;
        if (CurrentLoginFlowController.Value == this)
            CurrentLoginFlowController.Value = null;
    }

    /// <summary>Stores the colours and sizes of what the avatar wears. Both avatars share the same items, so the other one may change them.</summary>
    private void RememberLook()
    {
        if (dressed is not null)
            looks[dressed] = [.. dressed.GetAllItems().OfType<VyxAvatarItemRelation>().Select(item => item.GetSerializableModel())];
    }

    private static bool IsDressed(AvatarSelector stand) => stand.GetCurrentAvatarRenderer() is { CountToLoad: 0 } renderer && !renderer.IsDirty();

    /// <summary>Replaces what the avatar wears by the shop's objects for the same items, so that they can be bought. Colours and sizes stay.</summary>
    private static void UpdateModelWithShopItems(VyxAvatarModel model, IEnumerable<IItemRelation> shopItems)
    {
        foreach (var worn in model.GetAllItems().OfType<SimpleVyxAvatarItemModel>().ToList())
        {
            if (shopItems.OfType<VyxAvatarItemRelation>().FirstOrDefault(item => item.ItemId == worn.ItemId) is not { } relation)
                continue;

            WornThings.TakeLook(relation, worn);
            model.AddItem(relation);
        }
    }

    private void WhenScreenIsOpen(Action work)
    {
        Wait().Detach("The stage could not be prepared");

        async Task Wait()
        {
            if (!HasOpened)
                await App.Loop.Until(() => HasOpened, Lifetime);
            work();
        }
    }

    private async Task OpenAvatarCreationUI(CancellationToken token)
    {
        var view = await Managers.ViewManager.OpenTemplateAsync<AvatarCreationView>("AvatarCreationUI", nameof(UIConfig.FixedLayers.Back), token);
        if (view is null)
            return;

        await App.Loop.Until(() => SkeletalAvatarPreview.IsInitialized && this.Get<LoginFlowStageController>()!.IsLoaded, token);
        view.ViewModel = viewModel = ViewModelFactory.Create<AvatarCreationViewModel>().WithContext(null, GetCurrentGender());
        viewModel.GenderSelected += OnSkeletalAvatarSelected;
        EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.CLOSE_SPLASH_SCREEN));
        OfferChoice();

        AvatarCreatorController.Initialize();
        AvatarCreatorController.SkeletalAvatarSelectedEvent += OnSkeletalAvatarSelected;
        viewModel.InitializeAvatarRandomizer(AvatarCreatorController.BoyAvatarRandomizer, AvatarCreatorController.GirlAvatarRandomizer, AvatarController);
    }

    /// <summary>
    /// Shows the choice of avatars. The sign greets only a signed-in player, since the session may still contain the last player's
    /// name.
    /// </summary>
    private void OfferChoice()
    {
        var name = Current.IsSignedIn ? LoginBase.GetPrettyName(Current.Login?.LoginName) : null;
        viewModel!.SetUsername(name ?? "");
        viewModel.State = string.IsNullOrEmpty(name) ? AvatarCreationState.SelectGender : AvatarCreationState.WelcomeSign;
        ShowPreview(false);
    }

    private void ShowPreview(bool isShown)
    {
        SkeletalAvatarPreview.SetCamerasEnabled(isShown);
        BackdropCamera.Enabled = isShown;
        AvatarCreatorController.SetCamerasEnabled(!isShown);
    }

    private void GoOnWith(VyxAvatarModel look)
    {
        AvatarCreatorController.Show(look);
        OnSkeletalAvatarSelected(this, look.Gender);
    }

    private void OnSkeletalAvatarSelected(object? sender, string gender) => Dress(gender, Lifetime).Detach("The chosen avatar could not be shown");
}
