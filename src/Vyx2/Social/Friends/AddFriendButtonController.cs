/*
 * Keeps one button in step with the relationship to the player in its row. SetProfile can be
 * called again when the row gets another player; it moves the subscription to the new profile and
 * redraws the button. A click first passes the account check and then publishes an event, so the
 * request itself is handled by whoever listens. Dispose removes both the click handler and the
 * subscription.
 */
using Engine.UI;
using Vyx2.Account;
using Vyx2.UI;
using Zephra.Account;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Controls the button beside a player in a list. It sends him a friend request, or accepts his.</summary>
public sealed class AddFriendButtonController : IDisposable
{
    private readonly Button button;
    private Profile? profile;
    private bool isClickUnderWay;

    public AddFriendButtonController(Button button) => this.button = button.Setup(OnButtonClicked);

    public void SetProfile(Profile? newProfile)
    {
        // The old profile is released first, or its updates would go on changing a button that now
        // belongs to another player.
        profile?.OnProfileUpdated -= OnProfileUpdated;
        profile = newProfile;
        profile?.OnProfileUpdated += OnProfileUpdated;
        UpdateButton();
    }

    public void UpdateButton() => Show(Managers.RelationshipManager.GetRelationshipState(profile?.Id));

    public void OnProfileUpdated()
    {
        // Any is skipped, so the button keeps its last look.
        if (profile is { RelationshipState: not RelationshipState.Any and var state } && button.IsAlive())
            Show(state);
    }

    public void OnButtonClicked()
    {
        if (profile is not null && !isClickUnderWay)
            SendOrAccept(profile).Detach("A friend could not be added");
    }

    public void Dispose()
    {
        button.TearDown(OnButtonClicked);
        profile?.OnProfileUpdated -= OnProfileUpdated;
    }

    private void Show(RelationshipState state)
    {
        // With no profile, or with the player's own, the button is hidden whatever the state. A
        // request that waits for the other player leaves it visible but disabled.
        var isAnother = profile is not null && profile.Id != Current.Profile?.Id;
        button.SceneObject.SetActive(isAnother && state is not (RelationshipState.Approved or RelationshipState.BlockedBySelf or RelationshipState.BlockedByOther));
        button.IsInteractable = isAnother && state != RelationshipState.WaitingForOtherApproval;
    }

    /// <summary>Sends or accepts a friend request. While it is being checked whether the player may, the row may have changed to another player.</summary>
    private async Task SendOrAccept(Profile clicked)
    {
        isClickUnderWay = true;
        try
        {
            if (!await AccountGate.Pass(Wish.Friends, DataModels.Get<UserSession>().CancellationToken))
                return;

            // Read after the check, because the state may have changed during the wait.
            var hasAsked = Managers.RelationshipManager.GetRelationshipState(clicked.Id) == RelationshipState.WaitingForOwnApproval;
            EventBus.Instance.Publish(new RelationshipEvent(hasAsked ? RelationshipEventType.ACCEPT_FRIEND_REQUEST : RelationshipEventType.SEND_FRIEND_REQUEST, clicked.Id));
            // If the row went from player A to player B meanwhile, A still gets the request, but
            // B's button must stay usable.
            if (profile == clicked)
                button.OrNull()?.IsInteractable = false;
        }
        finally
        {
            isClickUnderWay = false;
        }
    }
}
