/*
 * Opens the name panel for a new guest and records each step on the avatar-creation path. Once the
 * base class has accepted a name, the panel closes and publishes a CREATE_LOGIN event with the
 * name and culture; the guest is created by whoever handles it.
 */
using Zephra.Analytics;
using Zephra.Assets;

namespace Zephra.Account;

/// <summary>Lets a new player choose his guest name, and then creates the guest.</summary>
public sealed class GuestNamePanelController : NamePanelController
{
    private const string LoadableId = "e3048baf-740e-43bf-aba8-89e6128b8533";

    /// <summary>Opens the panel; if it is already open, the new one replaces it.</summary>
    public static GuestNamePanelController Open(string? culture)
    {
        // This must come before opening, because it closes panels by the same id and would
        // otherwise close the new one too.
        CloseAll();
        Traverse(QuillfenPathConstants.STEP_CREATE_GUEST_USERNAME);
        return Managers.UIManager.OpenByResourceId<GuestNamePanelController>(
            LoadableId, "create_guest_username", nameof(UIConfig.FixedLayers.Front), parameters: WithCulture(culture));
    }

    public static void CloseAll() => Managers.UIManager.CloseAllInstancesOf(LoadableId);

    protected override void OnUsernameValidationDone(string username)
    {
        Close();
        // The payload sets no password. The culture comes from the current country, not from the
        // one passed to Open.
        var guest = new CreateLoginPayload { Username = username, Culture = CurrentCountryModel.GetOrChooseDefault().Culture };
        EventBus.Instance.Publish(new LoginEvent(LoginEventType.CREATE_LOGIN, new LoginPayload { CreateLoginPayload = guest }));
    }

    protected override void BackClicked()
    {
        // Going back is recorded as a return to the avatar step. The panel does not close here;
        // the base only tells the receivers of OnBackClicked.
        Traverse(QuillfenPathConstants.STEP_CUSTOMIZE_AVATAR);
        base.BackClicked();
    }

    private static void Traverse(string step) =>
        Managers.AnalyticsPathManager.TraversePath(QuillfenPathConstants.PATH_AVATAR_CREATION, step, QuillfenPathConstants.CLIENT_SOURCE_ZEPHRA);
}
