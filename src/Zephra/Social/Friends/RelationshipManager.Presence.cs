/*
 * Turns presence notifications into changes of the friend, request and block sets, and publishes
 * events about them. HookUpPresence registers the handlers; friendship news passes through Listen,
 * which counts a change and starts the handler without waiting for its end. The handlers use
 * helpers such as BeginFriendship, EndFriendship and BeginBlock, which keep the sets, the friends
 * list and the profiles' states in step. The sets can change during an await, so code after one
 * must not rely on what it read before.
 */
using Zephra.Net;

namespace Zephra.Social;

// The backend's notifications. Each handler changes the sets before its first await, so that changes apply in the order in which they arrived.
public sealed partial class RelationshipManager
{
    public void HookUpPresence()
    {
        var presence = PresenceConnection.Instance;
        presence.RegisterHandler(new PresenceAuthenticationHandler(OnPresenceAuthentication));
        Listen(NotificationName.FriendRequestReceived, OnFriendRequestReceived);
        Listen(NotificationName.FriendRequestAccepted, OnFriendRequestAccepted);
        Listen(NotificationName.FriendRequestRejected, OnFriendRequestRejected);
        Listen(NotificationName.FriendRequestDeleted, OnFriendRequestDeleted);
        Listen(NotificationName.FriendRemoved, OnFriendRemoved);
        Listen(NotificationName.RelationshipCreated, OnRelationshipCreated);
        // Block news has its own payload types and synchronous handlers, so it bypasses Listen.
        // Settle counts the change when BeginBlock or EndBlock runs.
        presence.RegisterToNotification<PresenceNotificationProfileBlockedPayload>(NotificationName.ProfileBlocked, OnProfileBlocked);
        presence.RegisterToNotification<PresenceNotificationProfileUnBlockedPayload>(NotificationName.ProfileUnBlocked, OnProfileUnBlocked);

        // Counted even if the notification changes nothing here: a list that is being loaded may be outdated because of it.
        void Listen(string name, Func<PresenceNotificationRelationshipChangePayload, Task> handle) =>
            presence.RegisterToNotification<PresenceNotificationRelationshipChangePayload>(name, news =>
            {
                CountChange();
                handle(news).Detach("News of a friendship was not shown");
            });
    }

    /// <summary>
    /// Authentication and the loading of the lists can finish in either order.
    /// ConnectFriendsToPresence does nothing until the lists are there, and SetRelationshipStates
    /// calls it again once they are.
    /// </summary>
    private void OnPresenceAuthentication(PresenceAuthenticationResponse response)
    {
        if (response.Success)
            ConnectFriendsToPresence();
    }

    private async Task OnFriendRequestReceived(PresenceNotificationRelationshipChangePayload news)
    {
        if (news.RequesterProfileId is not { Length: > 0 } requester || requester == OwnId || IsBlockedBySelf(requester))
            return;

        // A request that is in the set already raises no second OnRelationshipAdded, but the
        // handler goes on: repeated news is published again, and IsRepeated makes its activity
        // silent.
        AddRelationship(inboundRequests, requester);
        Settle(requester);
        await Profiles.UpdateProfileData(requester, Token);
        // During the load the request may have been answered, withdrawn or cleared by Reset, and
        // then it must not be announced.
        if (!inboundRequests.Contains(requester))
            return;

        Publish(RelationshipEventType.FRIEND_REQUEST_RECEIVED, requester);
        EventBus.Instance.Publish(new ActivityBarEvent(
            ActivityBarEventType.SHOW_ACTIVITY,
            new ActivityBarPayload(ActivityType.FRIEND_REQUEST_RECEIVED, requester, ActivityIconStyle.FRIEND_REQUEST_ICON_STYLE) { IsSilent = news.IsRepeated }));
    }

    private async Task OnFriendRequestAccepted(PresenceNotificationRelationshipChangePayload news)
    {
        // EndRequestOf finds the other player by looking in both sets. If A has asked B, B's
        // client finds A in inboundRequests, while A's client finds B in outboundRequests.
        // Repeated news finds neither and stops here. BeginFriendship refuses blocked players and
        // existing friends.
        if (EndRequestOf(news) is not { } other || !BeginFriendship(other))
            return;

        await Profiles.GetProfileFromCacheOrService(other, Token);
        Publish(RelationshipEventType.FRIEND_REQUEST_ACCEPTED, other);
    }

    private async Task OnFriendRequestRejected(PresenceNotificationRelationshipChangePayload news)
    {
        if (EndRequestOf(news) is not { } other)
            return;

        // EndRequestOf changes only the set, so the profile's state is updated here; after an
        // acceptance, BeginFriendship does that.
        Settle(other);
        await Profiles.GetProfileFromCacheOrService(other, Token);
        Publish(RelationshipEventType.FRIEND_REQUEST_REJECTED, other);
    }

    private async Task OnFriendRequestDeleted(PresenceNotificationRelationshipChangePayload news)
    {
        if (EndRequestOf(news) is not { } other)
            return;

        Settle(other);
        // ProfileId is the recipient of the request, so the own id here means that an inbound
        // request has gone.
        if (news.ProfileId == OwnId)
            Publish(RelationshipEventType.DELETE_INBOUND_FRIEND_REQUEST, other);
        await Profiles.UpdateProfileData(other, Token);
        Publish(RelationshipEventType.FRIEND_REQUEST_DELETED, other);
    }

    private async Task OnFriendRemoved(PresenceNotificationRelationshipChangePayload news)
    {
        // The friend may stand in either field: with the friend "b", both ("me", "b") and ("b",
        // "me") give "b". Null ids are dropped, and a friendship that has ended here already gives
        // no match.
        if (new[] { news.ProfileId, news.ProfileIdOfRelation }.OfType<string>().FirstOrDefault(relationships.Contains) is not { } other)
            return;

        EndFriendship(other);
        await Profiles.UpdateProfileData(other, Token);
    }

    /// <summary>Asks the service whether a friendship that began without a friend request really exists, and then stores it.</summary>
    private async Task OnRelationshipCreated(PresenceNotificationRelationshipChangePayload news)
    {
        if (news.RequesterProfileId is not { Length: > 0 } other || other == OwnId || GetRelationshipState(other) == RelationshipState.Approved)
            return;

        // Read once, before the awaits: Reset sets work to null, so a later read of Token would
        // miss the cancellation and let the query go on after a sign-out.
        var ct = Token;
        await Profiles.GetProfileFromCacheOrService(other, ct);
        var states = await Service.GetRelationshipState([other], ct);
        // BeginFriendship checks again for a block or an existing friendship, since either may
        // have come about during the awaits.
        foreach (var friend in states.GetValueOrDefault(RelationshipState.Approved) ?? [])
            BeginFriendship(friend);
    }

    private void OnProfileBlocked(PresenceNotificationProfileBlockedPayload news)
    {
        if (news is not { ProfileIdOfBlocked: { Length: > 0 } blocked, ProfileIdOfBlocker: { Length: > 0 } blocker })
            return;

        // With the own id "me", a block of "me" by "b" puts "b" into blockedByOther, and a block
        // of "b" by "me" puts "b" into blockedBySelf.
        if (blocked == OwnId)
            BeginBlock(blockedByOther, blocker);
        else
            BeginBlock(blockedBySelf, blocked);
    }

    private void OnProfileUnBlocked(PresenceNotificationProfileUnBlockedPayload news)
    {
        if (news is not { ProfileIdOfUnBlocked: { Length: > 0 } unblocked, ProfileIdOfUnBlocker: { Length: > 0 } unblocker })
            return;

        // Only one direction ends. If both have blocked each other, the other block still
        // determines the state, and a friendship ended by the block does not return.
        if (unblocked == OwnId)
            EndBlock(blockedByOther, unblocker);
        else
            EndBlock(blockedBySelf, unblocked);
    }

    /// <returns>The other player's id, or null if the request is unknown or was removed already.</returns>
    private string? EndRequestOf(PresenceNotificationRelationshipChangePayload news) =>
        RemoveRelationship(inboundRequests, news.RequesterProfileId) ? news.RequesterProfileId
        : RemoveRelationship(outboundRequests, news.ProfileId) ? news.ProfileId
        : null;
}
