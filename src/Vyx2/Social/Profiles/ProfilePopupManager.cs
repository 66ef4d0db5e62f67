using Vyx2.Account;
using Vyx2.Quests;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>
/// Opens and closes profiles. All code must use this class and not open a <see cref="ProfilePopup"/> itself. A new profile replaces the open one.
/// </summary>
public static class ProfilePopupManager
{
    private const string Template = "ui_profile_popup";
    private const string Failure = "A profile could not be opened";

    public static void Show(Profile profile) => ProfilePopup.GoOnUnlessUnsaved(() => Open(profile).Detach(Failure));

    public static void Show(string profileId) => ProfilePopup.GoOnUnlessUnsaved(() => FetchAndOpen(profileId).Detach(Failure));

    public static void ShowLoggedInUsersProfile()
    {
        if (Current.Profile is { } own)
            Show(own);
    }

    public static void CloseCurrentProfilePopup() => ProfilePopup.Instance?.Close();

    private static async Task FetchAndOpen(string profileId)
    {
        if (await Managers.ProfileManager.GetProfileFromCacheOrService(profileId, CancellationToken.None) is { } profile)
            await Open(profile);
    }

    private static async Task Open(Profile profile)
    {
        if (await Managers.ViewManager.OpenTemplateAsync<ProfilePopup>(Template, nameof(UIConfig.FixedLayers.Back), CancellationToken.None) is not { } popup)
            return;

        popup.SetProfile(profile);
        if (profile.Id == Current.Profile?.Id)
            return;

        await IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2024_be_social_click_a_glintmark);

        // Who has become or been asked to be a friend cannot be asked again.
        if (profile.RelationshipState is RelationshipState.Approved or RelationshipState.WaitingForOtherApproval)
            await IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2024_be_social_send_fr_request);
    }
}
