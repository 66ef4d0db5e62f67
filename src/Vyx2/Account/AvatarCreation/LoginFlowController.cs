using Engine.Drawing;
using Vyx2.Avatars;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Analytics;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>Runs the scene in which players sign in and new ones make their first avatar.</summary>
public sealed class LoginFlowController : Component
{
    /// <summary>How the avatar of each gender looked when the player turned to the other one.</summary>
    private readonly Dictionary<string, SimpleVyxAvatarItemModel[]> looks = [];

    private AvatarCreationViewModel? viewModel;
    private VyxAvatarModel? dressed;

    /// <summary>Whether the stage has taken the place of the loading screen.</summary>
    public bool HasOpened => viewModel is not null;

    /// <summary>Whether the player can choose an avatar: the screen is open, and both stand there dressed.</summary>
    public bool IsReady => AvatarCreatorController.IsInitialized && App.Scenes.FindAll<AvatarSelector>().TrueForAll(IsDressed);

    [Authored]
    private AvatarCreatorController AvatarCreatorController { get; set; } = null!;

    [Authored]
    private SkeletalAvatarPreview SkeletalAvatarPreview { get; set; } = null!;

    [Authored]
    private AvatarController AvatarController { get; set; } = null!;

    /// <summary>Shows the blurred backdrop behind the preview.</summary>
    [Authored]
    private Camera BackdropCamera { get; set; } = null!;

    /// <summary>That of the avatar which is being made.</summary>
    public string? GetCurrentGender() => VyxAvatarModel.Active?.Gender;

    public void SetGenderSelectEnabled(bool selectEnabled) => WhenScreenIsOpen(() => AvatarCreatorController.SetGenderSelectEnabled(selectEnabled));

    /// <summary>Lets a player who has signed in, but not with an avatar of this game, make one.</summary>
    public void OnLoggedInWithNoAvatar()
    {
        Managers.AnalyticsPathManager.TraversePath(QuillfenPathConstants.PATH_LOGIN, "select_gender", QuillfenPathConstants.CLIENT_SOURCE_GAME);
        WhenScreenIsOpen(() =>
        {
            OfferChoice();
            AvatarCreatorController.SetGenderSelectEnabled(true);
            EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.HIDE_SPLASH_SCREEN));
        });
    }

    public void OnBackButtonPressedInAvatarCustomizer()
    {
        OfferChoice();
        AvatarCreatorController.UpdateModel(GetCurrentGender());
    }

    /// <summary>Takes the avatar of that gender from the stage to the preview.</summary>
    public async Task Dress(string gender, CancellationToken token)
    {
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
            EventBus.Instance.Publish(new GenericErrorPopupEvent { Body = "ZEP_GENERIC_ERROR" });
            throw;
        }

        foreach (var look in looks.GetValueOrDefault(model.Gender) ?? [])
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

    /// <summary>Girl and boy share the things of the shop, in whose colours and sizes the other one is dressed next.</summary>
    private void RememberLook()
    {
        if (dressed is not null)
            looks[dressed.Gender] = [.. dressed.GetAllItems().OfType<VyxAvatarItemRelation>().Select(item => item.GetSerializableModel())];
    }

    private static bool IsDressed(AvatarSelector stand) => stand.GetCurrentAvatarRenderer() is { CountToLoad: 0 } renderer && !renderer.IsDirty();

    /// <summary>Puts the shop's own copies in the place of what the avatar wears, in the same colours, so that they can be bought.</summary>
    private static void UpdateModelWithShopItems(VyxAvatarModel model, IEnumerable<IItemRelation> shopItems)
    {
        foreach (var worn in model.GetAllItems().ToList())
        {
            if (shopItems.OfType<VyxAvatarItemRelation>().FirstOrDefault(item => item.ItemId == worn.ItemId) is not { } relation || ReferenceEquals(relation, worn))
                continue;

            relation.Colors = worn.Colors;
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

    /// <summary>The sign greets only one who is signed in: the session also remembers the player before.</summary>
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

    private void OnSkeletalAvatarSelected(object? sender, string gender) => Dress(gender, Lifetime).Detach("The chosen avatar could not be shown");
}
