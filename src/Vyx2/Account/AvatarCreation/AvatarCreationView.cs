/*
 * Connects the authored buttons, texts and containers to an AvatarCreationViewModel. OnCreated
 * adds the click handlers that need no view model yet, and OnViewModelSet binds the rest. After
 * that the model leads: a new State goes to Show, which decides what is visible, while ShopLoaded
 * and PetAssetName bring in the shop and the pet picture. The choice of a gender goes the other
 * way, from a click through Choose to the model's command.
 */
using Engine.UI;
using Vyx2.Assets;
using Vyx2.Avatars;
using Vyx2.Shops;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>The buttons and texts over the stage on which a new player chooses, dresses and names his avatar.</summary>
public sealed class AvatarCreationView : ViewModelView<AvatarCreationViewModel>
{
    [Authored]
    private SceneObject WhoDoYouWantToBeTextContainer { get; set; } = null!;

    [Authored]
    private SceneObject CreateYourGlintmarkTextContainer { get; set; } = null!;

    [Authored]
    private SceneObject CreateYourUserNameTextContainer { get; set; } = null!;

    [Authored]
    private SceneObject WelcomeUIContainer { get; set; } = null!;

    /// <summary>Contains the buttons to choose one of the two avatars.</summary>
    [Authored]
    private SceneObject GenderChoiceContainer { get; set; } = null!;

    [Authored]
    private SceneObject AvatarCustomizerContainer { get; set; } = null!;

    /// <summary>
    /// Parent for the shop, the color picker and the face adjustment. It is active only while the
    /// model reports ShopLoaded.
    /// </summary>
    [Authored]
    private Transform ShopContainer { get; set; } = null!;

    [Authored]
    private Transform JokerPanelContainer { get; set; } = null!;

    [Authored]
    private TemplateLocalize UserNameText { get; set; } = null!;

    [Authored]
    private Button SoundButton { get; set; } = null!;

    /// <summary>Two buttons with the same effect: one over the avatar and one on the sign below it.</summary>
    [Authored]
    private List<Button> SelectBoyButtons { get; set; } = [];

    /// <inheritdoc cref="SelectBoyButtons"/>
    [Authored]
    private List<Button> SelectGirlButtons { get; set; } = [];

    [Authored]
    private Button BackButton { get; set; } = null!;

    [Authored]
    private Button NextButton { get; set; } = null!;

    [Authored]
    private Button RandomizeButton { get; set; } = null!;

    [Authored]
    private Button RandomizePreMadeGirlButton { get; set; } = null!;

    [Authored]
    private Button RandomizePreMadeBoyButton { get; set; } = null!;

    [Authored]
    private Button GiftVipButton { get; set; } = null!;

    [Authored]
    private RawImage PetImage { get; set; } = null!;

    /// <summary>
    /// Serves to create the stage that renders the pet; the asset is loaded into the created stage,
    /// and PetImage shows its texture.
    /// </summary>
    [Authored]
    private PetPreviewStage PetStage { get; set; } = null!;

    protected override void OnCreated()
    {
        SoundButton.Clicked.Add(static () => Managers.UIManager.OpenOnce<OptionsSoundControllerMenu>(nameof(UIConfig.FixedLayers.Front)));
        // Choose looks up ViewModel at the time of the click, so these handlers can be added
        // before a model is set.
        SelectBoyButtons.ForEach(button => button.Clicked.Add(() => Choose(AvatarContentConstants.GenderBoy)));
        SelectGirlButtons.ForEach(button => button.Clicked.Add(() => Choose(AvatarContentConstants.GenderGirl)));
    }

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        // Comes before the bindings, so the model has the container before any handler below can
        // run.
        model.ShopContainerTransform = ShopContainer;
        Bind(nameof(model.State)).To(() => Show(model.State));
        Bind(nameof(model.UserName)).To(() => UserNameText.FormatArgs = [model.UserName]);
        Bind(nameof(model.ShopLoaded)).To(OnShopLoadedChanged);
        // The view shows nothing of the next three properties itself; a change only refreshes the
        // commands.
        Bind(nameof(model.AvatarItemsUpdated)).To(RefreshCommands);
        Bind(nameof(model.BoyAvatarItemsLoaded)).To(RefreshCommands);
        Bind(nameof(model.GirlAvatarItemsLoaded)).To(RefreshCommands);
        Bind(nameof(model.PetAssetName)).To(() => SetPetPreview(model.PetAssetName).Detach("The pet of the gift is not shown"));
        Bind(GiftVipButton).To(model.GiftVipCommand);
        Bind(BackButton).To(model.BackCommand);
        Bind(NextButton).To(model.NextCommand);
        Bind(RandomizeButton).To(model.RandomizeAvatarCommand);
        Bind(RandomizePreMadeBoyButton).To(model.RandomizePreMadeBoyCommand);
        Bind(RandomizePreMadeGirlButton).To(model.RandomizePreMadeGirlCommand);
    }

    /// <summary>Runs the command directly. Buttons that are bound to the command would be disabled while the welcome sign is shown.</summary>
    private void Choose(string gender)
    {
        AudioMappingController.Instance.PlaySound("avatar_creator_select_gender");
        // Hides the choice before the command runs, so that no second click can choose again
        // meanwhile. Show makes it visible again for SelectGender and WelcomeSign.
        GenderChoiceContainer.SetActive(false);
        ViewModel?.SelectedGenderCommand.Execute(gender);
    }

    /// <summary>
    /// Sets its parts from the state alone, so a step back needs no cleanup. WelcomeSign, for
    /// example, shows the gender choice and the sign but neither the question nor the two randomize
    /// buttons, and CreateUserName leaves only the name text.
    /// </summary>
    private void Show(AvatarCreationState state)
    {
        var isChoosing = state is AvatarCreationState.SelectGender or AvatarCreationState.WelcomeSign;
        GenderChoiceContainer.SetActive(isChoosing);
        // The flag has no binding of its own; it takes effect when a state is shown.
        GiftVipButton.SceneObject.SetActive(isChoosing && ViewModel!.GiftCertificateFlag);
        foreach (var part in (SceneObject[])[WhoDoYouWantToBeTextContainer, RandomizePreMadeBoyButton.SceneObject, RandomizePreMadeGirlButton.SceneObject])
            part.SetActive(state == AvatarCreationState.SelectGender);
        foreach (var part in (SceneObject[])[CreateYourGlintmarkTextContainer, AvatarCustomizerContainer, BackButton.SceneObject, NextButton.SceneObject])
            part.SetActive(state == AvatarCreationState.CustomizeAvatar);
        WelcomeUIContainer.SetActive(state == AvatarCreationState.WelcomeSign);
        CreateYourUserNameTextContainer.SetActive(state == AvatarCreationState.CreateUserName);
    }

    private async Task SetPetPreview(string assetName)
    {
        // An empty name means that there is no pet to show, so no stage is created.
        if (assetName.Length == 0)
            return;

        var stage = PetStage.Create(this);
        PetImage.Texture = stage.GetRenderTexture();
        // The image is activated only after the pet has loaded, so no empty picture appears. When
        // Lifetime ends, the wait is cancelled and the image is left alone; the loading itself is
        // not stopped by this.
        await stage.LoadBlindAsset(assetName, ZephraFileExtensions.TEMPLATE).WaitAsync(Lifetime);
        PetImage.SceneObject.SetActive(true);
    }

    private void OnShopLoadedChanged()
    {
        ShopContainer.SceneObject.SetActive(ViewModel!.ShopLoaded);
        // Without a shop controller nothing can take the containers. The joker panel gets its own,
        // while the other two share the shop's.
        if (AvatarCreatorShopController.Instance is not { } shop)
            return;

        shop.SetJokerPanelTransform(JokerPanelContainer);
        shop.SetColorPickerContainer(ShopContainer);
        shop.SetFaceAdjustmentContainer(ShopContainer);
    }
}
