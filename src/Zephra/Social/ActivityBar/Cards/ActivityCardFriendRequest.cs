/*
 * Shows who is asking, in one of two texts chosen by whether the asker is a member, and wires both
 * answers. No publishes the rejection and closes at once. Yes first waits for the
 * RelationshipManager, and the acceptance is published only if that allows it.
 */
using Zephra.Account;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>The card of somebody who wants to be friends. It stays until the player has answered, also if he may not say yes yet.</summary>
public sealed class ActivityCardFriendRequest() : ActivityUIBase("activity_bar_friend_request_popup")
{
    private const string Face = "996e5c28-289c-406c-9b66-725e8d407d65";
    private const string Words = "87e21a98-59fe-45c1-82d1-e61b41ae09e0";
    private const string YesButton = "1534a49a-47be-458f-bff2-1686e22278cd";
    private const string NoButton = "3fa70a67-a69b-4ddf-ab8e-bee7c47bdc2f";

    protected override void SetupComponents()
    {
        base.SetupComponents();
        if (Model?.Profile is not { } asker)
            return;

        GetComponentById<AvatarSnapshotUI>(Face)?.Show(asker);
        Ask(GetComponentById<TextUI>(Words), !asker.IsMember);
        Ask(GetComponentByName<TextUI>("Username_vip"), asker.IsMember);
        this.OnClick(YesButton, () => Accept(asker).Detach("A friend request was not accepted"));
        // Whether yes can be offered may change while the card is open, so it is worked out again
        // on each StandingEvent, and once now for the state at opening.
        this.Listen<StandingEvent>(_ => OfferYes(asker));
        OfferYes(asker);
        CloseWith(NoButton, () => new RelationshipEvent(RelationshipEventType.REJECT_FRIEND_REQUEST, asker.Id));

        void Ask(TextUI? question, bool isShown)
        {
            question?.SetLocalizeFormatItems([asker.Name]);
            question?.Visible = isShown;
        }
    }

    private void OfferYes(Profile asker) => RelationshipComponent.OfferYes(asker, Part(YesButton), Part<TextUI>("why-yes-waits"));

    private async Task Accept(Profile asker)
    {
        if (!await Managers.RelationshipManager.MayAccept(asker.Id!, Lifetime))
        {
            // Hands the payload back to the model, unless that has news by now, and leaves the
            // card open for another try.
            StayOnTheBar();
            OfferYes(asker);
            return;
        }

        EventBus.Instance.Publish(new RelationshipEvent(RelationshipEventType.ACCEPT_FRIEND_REQUEST, asker.Id));
        Close();
    }
}
