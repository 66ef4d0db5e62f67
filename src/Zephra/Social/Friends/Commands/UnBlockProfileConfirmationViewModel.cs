/*
 * Asks in a popup whether to unblock a player, and acts on the answer. SetProfileInfo has to be
 * called before the popup is used, because it stores the id for AcceptAction and fills in the
 * texts.
 */
using Engine.Text;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Shown when the player sends a friend request to somebody whom he has blocked: asks whether to unblock him first.</summary>
public sealed class UnBlockProfileConfirmationViewModel(ILocalizationManager localization, IEventBus eventBus) : GenericPopupViewModel
{
    public const string TITLE_KEY = "ZEP_YOUVE_BLOCKED_USER";
    /// <summary>
    /// The placeholder is part of the key itself; the name is passed to Translate separately.
    /// </summary>
    public const string BODY1_KEY = "ZEP_DO_YOU_WANT_TO_UNBLOCK_{0}";
    public const string ACCEPT_KEY = "YES";
    public const string DECLINE_KEY = "NO";

    private string? profileId;
    private string? profileName;

    public void SetProfileInfo(string? id, string? name)
    {
        (profileId, profileName) = (id, name);
        UpdatePopupInformation();
    }

    public void UpdatePopupInformation()
    {
        Header = localization.Translate(TITLE_KEY);
        Body1 = localization.Translate(BODY1_KEY, [RichText.Escape(profileName ?? "")]);
        Accept = localization.Translate(ACCEPT_KEY);
        Decline = localization.Translate(DECLINE_KEY);
        DeclineIsHarmless = true;
    }

    public override void AcceptAction()
    {
        // Not awaited, so the popup closes at once while the unblocking goes on.
        UnblockAndSendFriendRequest(profileId).Detach("A player was not unblocked");
        Close();
    }

    public override void DeclineAction() => Close();

    public async Task UnblockAndSendFriendRequest(string? id)
    {
        // UnblockToAsk gives false if the unblocking failed or the other one has blocked this
        // player too; then no request is published.
        if (await FriendDecision.UnblockToAsk(id))
            eventBus.Publish(new RelationshipEvent(RelationshipEventType.SEND_FRIEND_REQUEST, id));
    }
}
