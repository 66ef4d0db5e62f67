/*
 * Asks the target for friendship once the account gate has let the player pass. If the player has
 * blocked the target, a popup opens instead, and its view model unblocks him before it publishes
 * the request.
 */
using Zephra.Account;
using Zephra.UI;

namespace Zephra.Social;

public sealed class SendFriendRequestCommand(IProfile target) : ProfileCommand(target)
{
    public override bool CanExecute() => !IsSelf && Target.RelationshipState.CanRequest();

    public override void Execute() => Send().Detach("A friend request was not sent");

    private async Task Send()
    {
        if (!await AccountGate.Pass(Wish.Friends, SessionEnd))
            return;

        // The state is read only after the gate, because it can change during the wait.
        if (Target.RelationshipState != RelationshipState.BlockedBySelf)
        {
            Publish(RelationshipEventType.SEND_FRIEND_REQUEST);
        }
        else if (await Managers.ViewManager.OpenGenericPopupAsync(nameof(UIConfig.FixedLayers.Front), persistent: false, SessionEnd) is { } popup)
        {
            var question = ViewModelFactory.Create<UnBlockProfileConfirmationViewModel>();
            question.SetProfileInfo(Target.Id, Target.Name);
            popup.ViewModel = question;
        }
    }
}
