using Vyx2.Creations;

namespace Vyx2.Social;

/// <summary>Starts the stage of a profile. In the player's own profile, also starts the editing.</summary>
public sealed class ProfilePopupCustomizationHandler : ZephraBehaviour, IDisposable
{
    private ProfilePopupCustomizationShopController? shopController;

    public ProfilePopupCustomizationViewer CustomizationViewer { get; set; } = null!;

    public RectTransform ShopContainer { get; set; } = null!;

    public RectTransform BuyOrRemoveContainer { get; set; } = null!;

    public ProfilePopupAvatarEditor AvatarEditorScript { get; set; } = null!;

    public void Setup(ProfilePopup profilePopup) => AvatarEditorScript.Setup(profilePopup);

    public void Init(ProfilePopup profilePopup, CancellationToken token) =>
        InnerInitialize(profilePopup, token).Detach("[ProfilePopupCustomizationHandler]:: An error occurred on initialization.");

    public async Task InnerInitialize(ProfilePopup profilePopup, CancellationToken token)
    {
        try
        {
            // The player would see his former stage, and save it again with his next change.
            if (profilePopup.IsMyProfile())
                await App.Loop.Until(static () => !ProfilePopupCustomizationViewer.IsAnySaving, token);
            await CustomizationViewer.Init(profilePopup.GetProfileId()!, profilePopup, BuyOrRemoveContainer, token);
            if (profilePopup.GetProfileAttributes() is { HasCustomizedProfile: true, ProfilePopupCustomization: { } stageId })
                await CustomizationViewer.Load(stageId, token);
            await CustomizationViewer.CreateDefaultElements(token);
        }
        catch (ServiceException)
        {
            // Editing stays disabled, so that the player cannot overwrite a stage that he has not seen. Reloading the profile tries again.
            return;
        }

        token.ThrowIfCancellationRequested();
        if (profilePopup.IsMyProfile())
        {
            shopController = new ProfilePopupCustomizationShopController(ShopContainer, CustomizationViewer);
            CustomizationViewer.RememberAsStored();
            CustomizationViewer.IsEdited = true;
        }

        AvatarEditorScript.Init(profilePopup);
    }

    public void OnCarriableSelected(CarriableElementModel? carriable) => AvatarEditorScript.OnCarriableSelected(carriable);

    public void Dispose()
    {
        AvatarEditorScript.Dispose();
        shopController?.Dispose();
        shopController = null;
        CustomizationViewer.Dispose();
    }
}
