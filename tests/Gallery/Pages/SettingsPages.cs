/*
 * Opens the options, the code entry, the gender choice and the popup of another player. Code entry
 * and player popup first call SignIn, which puts a session with a sample profile into the shared
 * data models. ShowGenders alone awaits its view; the others return a completed task right after
 * opening.
 */
using Vyx2.Account;
using Zephra.Account;
using Zephra.Core;
using Zephra.Rewards;
using Zephra.Social;
using Zephra.UI;

namespace Gallery.Pages;

/// <summary>The settings and what they lead to, as a player sees them.</summary>
internal static class SettingsPages
{
    private const string CodeFieldId = "4ae37493-c1b8-4b18-b17c-952aca7a49bf";

    public static Task ShowOptions()
    {
        GameOptionsPresenterOverride.Open();
        return Task.CompletedTask;
    }

    public static Task ShowRedeemCode(string typed = "")
    {
        SignIn();
        var screen = RedeemCodePresenter.Open(null).View!;
        // The text field can only be found once the screen has loaded, so the typed text is set
        // from the event.
        screen.Loaded += view => view.GetComponentById<InputFieldUI>(CodeFieldId)!.SetText(typed);
        return Task.CompletedTask;
    }

    public static async Task ShowGenders()
    {
        var view = await new Zephra.UI.ViewManager().OpenTemplateAsync<SelectGenderPopup>("ui_gift_certificate_select_gender_popup", "Front", default);
        view!.SetDefaultGender("Girl");
    }

    public static Task ShowPlayer(RelationshipState state)
    {
        SignIn();
        const string NoPicture = AvatarSnapshot.SNAPSHOT_NOT_AVAILABLE;
        // The id differs from the "1" of the signed-in profile, so this is somebody else.
        var other = new Profile("2") { SnapshotFaceResourcePath = NoPicture, SnapshotFullResourcePath = NoPicture };
        other.SetName("Konstantin Löwenherz");
        other.SetState(state);
        ProfilePopupPresenter.Open(other);
        return Task.CompletedTask;
    }

    private static void SignIn()
    {
        var own = new Profile("1");
        own.SetName("Marlene");
        DataModels.Instance.Add(new UserSession { Profile = own });
    }
}
