/*
 * Turns the news of an accepted request into a notice with a popup. Celebrate ignores the news
 * while unasked popups are not wanted, and otherwise hands it to UnreadNews together with the call
 * to Show. Show gives the notice two steps, Fetch and Open, which share the local variables friend
 * and canBeWrittenTo. Open relies on Fetch having returned true, because only then is friend sure
 * to be set.
 */
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Shows a celebration when another player has accepted the user's request to be friends, best friends or sweethearts.</summary>
public sealed class FriendParty
{
    private readonly UnreadNews unread = new();

    public void Celebrate(WishGrantedPayload news)
    {
        if (UnaskedPopups.AreWanted)
            unread.Tell(news, (news.FriendId, news.LabelResourceIdentifier), () => Show(news)).Detach("The player was not told that somebody has said yes");
    }

    private static Task Show(WishGrantedPayload news)
    {
        Profile? friend = null;
        var canBeWrittenTo = false;
        return ServiceLocator.GetInstance<INotices>().Show(NoticeKind.Yes, Fetch, Open);

        async Task<bool> Fetch(CancellationToken token)
        {
            friend = await ProfileManager.Instance.GetProfileFromCacheOrService(news.FriendId!, token);
            canBeWrittenTo = friend is not null && await MessageReaders.CanRead(friend, token);

            // The notice may be shown much later. Check whether the friendship still exists.
            await Managers.RelationshipManager.UpdateRelationships(token);
            // Without a label, an approved friendship is enough. For "bestFriends" the profile
            // must also have that label as granted.
            return friend is { RelationshipState: RelationshipState.Approved }
                && (string.IsNullOrEmpty(news.LabelResourceIdentifier) || friend.LabelRelationObjects?.Exists(IsGranted) == true);
        }

        // An entry in state RequestIn or RequestOut is still an open request, so only None counts.
        bool IsGranted(LabelRelationObject label) => label.Label == news.LabelResourceIdentifier && label.SpecialRelationRequestState == SpecialRelationRequest.None;

        Task Open(CancellationToken token)
        {
            var popup = FriendPartyPopup.Open(friend!, news.LabelResourceIdentifier, canBeWrittenTo);
            // The task ends when the popup is gone, so the notice lasts as long as the popup does.
            return App.Loop.Until(() => !popup.IsAlive(), token);
        }
    }
}
