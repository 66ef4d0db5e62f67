using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Shows a celebration when another player has accepted the user's request to be friends, best friends or sweethearts.</summary>
public sealed class FriendParty
{
    /// <summary>What waits to be read. A new connection tells it once more.</summary>
    private readonly HashSet<(string? Friend, string? Label)> unread = [];

    public void Celebrate(WishGrantedPayload news)
    {
        if (UnaskedPopups.AreWanted && unread.Add((news.FriendId, news.LabelResourceIdentifier)))
            Tell(news).Detach("The player was not told that somebody has said yes");
    }

    private async Task Tell(WishGrantedPayload news)
    {
        var session = DataModels.Get<UserSession>().CancellationToken;
        try
        {
            await Show(news);
        }
        finally
        {
            unread.Remove((news.FriendId, news.LabelResourceIdentifier));
        }

        // Who has left before he has read it hears of it when he comes back.
        if (!session.IsCancellationRequested)
            PresenceConnection.Instance.ConfirmRead(news);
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
            return friend is { RelationshipState: RelationshipState.Approved }
                && (string.IsNullOrEmpty(news.LabelResourceIdentifier) || friend.LabelRelationObjects?.Exists(IsGranted) == true);
        }

        bool IsGranted(LabelRelationObject label) => label.Label == news.LabelResourceIdentifier && label.SpecialRelationRequestState == SpecialRelationRequest.None;

        Task Open(CancellationToken token)
        {
            var popup = FriendPartyPopup.Open(friend!, news.LabelResourceIdentifier, canBeWrittenTo);
            return App.Loop.Until(() => !popup.IsAlive(), token);
        }
    }
}
