/*
 * Replaces the base handling when the user sends, accepts or rejects a friend request, and extends
 * it for the other events. Ask, Accept and Reject run detached and do the work through
 * Relationships. The other handlers call the base class first, so the counter is updated after its
 * work. CountNewFriend is reached both from Accept and from HandleFriendRequestAccepted.
 */
using Vyx2.Hud;
using Vyx2.MiniGames;
using Vyx2.Quests;
using Zephra.Account;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>
/// Handles friend requests, which only registered players can accept: says which ones wait for that, and updates the request counter and the quests.
/// </summary>
public sealed class RelationshipEventHandlerOverride : RelationshipEventHandler
{
    protected override void HandleSendFriendRequest(RelationshipEvent e) => Ask(e.FriendProfileId!).Detach("A friend request was not sent");

    protected override void HandleAcceptFriendRequest(RelationshipEvent e) => Accept(e.FriendProfileId!).Detach("A friend request was not accepted");

    protected override void HandleRejectFriendRequest(RelationshipEvent e) => Reject(e.FriendProfileId!).Detach("A friend request was not rejected");

    protected override void HandleDeleteInboundFriendRequest(RelationshipEvent e)
    {
        base.HandleDeleteInboundFriendRequest(e);
        UpdateFriendsRequestCounter.Execute();
    }

    protected override void HandleFriendRequestReceived(RelationshipEvent e)
    {
        base.HandleFriendRequestReceived(e);
        UpdateFriendsRequestCounter.Execute();
    }

    protected override void HandleFriendRequestDeleted(RelationshipEvent e)
    {
        base.HandleFriendRequestDeleted(e);
        UpdateFriendsRequestCounter.Execute();
    }

    protected override void HandleFriendRequestAccepted(RelationshipEvent e)
    {
        base.HandleFriendRequestAccepted(e);
        UpdateFriendsRequestCounter.Execute();
        // This path does not go through Accept, so the new friend has to be counted here as well.
        CountNewFriend();
    }

    private static async Task Ask(string profileId)
    {
        // Whoever signs in meanwhile has not asked.
        var session = DataModels.Get<UserSession>().CancellationToken;
        // The request gets no cancellation, so it can finish even if the session ends. Only the
        // explanation afterwards is bound to the session, and it appears only if the result is
        // true.
        if (await Relationships.CreateFriendRequest(profileId, CancellationToken.None).OrApologize(profileId))
            await MessageReaders.ExplainWait(ProfileManager.Instance.GetOrCreateProfile(profileId)!, session);
    }

    private static async Task Accept(string profileId)
    {
        // Must come before the request is accepted. If the player may not accept, the request
        // stays open and the counter needs no update.
        if (!await Relationships.MayAccept(profileId, DataModels.Get<UserSession>().CancellationToken))
            return;
        if (await Relationships.AcceptFriendRequest(profileId).OrApologize(profileId))
            CountNewFriend();
        // Runs whether the result was true or false, whereas the friend is counted only for true.
        UpdateFriendsRequestCounter.Execute();
    }

    private static async Task Reject(string profileId)
    {
        // The result is not used, because no quest depends on a rejection and the counter is
        // updated either way.
        await Relationships.RejectFriendRequest(profileId).OrApologize(profileId);
        UpdateFriendsRequestCounter.Execute();
    }

    /// <summary>
    /// Reports a new friend to the tour and to the daily quests. During a quiz two daily events are
    /// published, the general one and the one for the quiz; at other times only the general one.
    /// </summary>
    private static void CountNewFriend()
    {
        IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2024_be_social_send_fr_request).Detach("The tour did not hear of a new friend");
        EventBus.Instance.Publish(new DailyQuestClientProgressEvent(DailyQuestId.RandomDailyMakeFriend));
        if (MiniGameHelper.IsPlayingMiniGame(MiniGameType.Quiz))
            EventBus.Instance.Publish(new DailyQuestClientProgressEvent(DailyQuestId.RandomDailyMakeFriendInQuiz));
    }
}
