/*
 * Opens the name panel with the culture of the current profile and returns to the password step
 * when it ends. Confirming and going back both close it and publish CHANGED_USERNAME, so that
 * event does not prove that the name is a new one.
 */
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Lets a guest change his name before he registers.</summary>
public sealed class ProfileNamePanelController : NamePanelController
{
    private const string LoadableId = "0e35bf03-ca80-4c66-8d93-0dd4f78621c1";

    public static ProfileNamePanelController Open()
    {
        var culture = WithCulture(DataModels.Get<UserSession>().Profile?.Culture);
        var panel = Managers.UIManager.OpenByResourceId<ProfileNamePanelController>(
            LoadableId, "create_new_username", nameof(UIConfig.FixedLayers.Front), dontDestroy: true, culture);
        // The panel is opened with dontDestroy, so its closing at logout is arranged here.
        panel.CloseAtLogout();
        return panel;
    }

    protected override void OnUsernameValidationDone(string username) => ReturnToPassword();

    protected override void BackClicked()
    {
        // Receivers of OnBackClicked are told while the panel is still open.
        base.BackClicked();
        ReturnToPassword();
    }

    private void ReturnToPassword()
    {
        Close();
        EventBus.Instance.Publish(new RegistrationEvent(RegistrationEventType.CHANGED_USERNAME));
    }
}
