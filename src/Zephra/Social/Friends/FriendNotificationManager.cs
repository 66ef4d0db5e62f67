/*
 * Passes the backend's presence notifications on to the rest of the game. HookUpPresence registers
 * a static handler for each kind, and the handlers update player data, publish an event or do
 * both. Updates that need the backend run detached, so a handler does not wait for them.
 */
using Zephra.Account;
using Zephra.Net;
using Zephra.Rooms;
using Zephra.Shops;

namespace Zephra.Social;

/// <summary>Handles the backend's notifications about what friends do.</summary>
public sealed class FriendNotificationManager
{
    private static readonly StaticState<FriendNotificationManager> Current = new(() => new FriendNotificationManager());

    public static FriendNotificationManager Instance => Current.Value;

    /// <summary>
    /// Meant to be called once, because it registers the handlers without checking for an earlier
    /// call.
    /// </summary>
    public void HookUpPresence()
    {
        var presence = PresenceConnection.Instance;
        presence.RegisterToNotification<PresenceNotificationVIPPayload>(NotificationName.FriendBecomesVIP, OnFriendBecomeVIP);
        presence.RegisterToNotification<PresenceNotificationInvitedToRoomPayload>(NotificationName.InvitedToRoom, OnInvitedToRoom);
        presence.RegisterToNotification<PresenceNotificationAvatarUpdatedPayload>(NotificationName.AvatarUpdatedEvent, OnFriendAvatarUpdated);
        presence.RegisterToNotification<PresenceNotificationProfileUpdatedPayload>(NotificationName.ProfileUpdated, OnProfileUpdated);
        // Notifications that were missed while the connection was down do not come again, so the
        // known profiles are updated as a whole.
        EventBus.Instance.BindToEvent<NewsMissedEvent>(missed => ProfileManager.Instance.UpdateKnownProfiles(missed.Session)
            .Detach("Players are shown as they were before the line was down"));
    }

    private static void OnFriendBecomeVIP(PresenceNotificationVIPPayload friend)
    {
        // The membership is updated before the card is announced, because the card carries only
        // the profile id and whoever shows it should find the new status.
        Controllers.Get<MembershipController>().UpdateProfileMembership(friend.ProfileId, friend.LastTierExpiry);
        EventBus.Instance.Publish(new ActivityBarEvent(ActivityBarEventType.SHOW_ACTIVITY, new ActivityCardVIPPayload(friend.ProfileId)));
    }

    /// <summary>Ignores invitations from friends who are in another game, because the player cannot follow them there.</summary>
    private static void OnInvitedToRoom(PresenceNotificationInvitedToRoomPayload invitation)
    {
        if (invitation.GameId != GameConfig.Instance.EnvironmentConfig.GameId)
            return;

        // IsRepeated is passed along as it came, so the receivers of the event decide how to treat
        // a repeated invitation.
        EventBus.Instance.Publish(new RoomEvent(
            RoomEventType.ROOM_INVITE_RECEIVED,
            new RoomInviteReceivedPayload(
                invitation.InviterProfileId, invitation.RoomId, invitation.RoomType, invitation.RoomParameters, invitation.IsRepeated)));
    }

    /// <summary>
    /// Reads the session's token when the notification arrives, not at registration, so the update
    /// is tied to the session of that moment.
    /// </summary>
    private static void OnFriendAvatarUpdated(PresenceNotificationAvatarUpdatedPayload friend) => ProfileManager.Instance
        .UpdateProfileSnapshot(friend.ProfileId, DataModels.Get<UserSession>().CancellationToken)
        .Detach("A friend is shown as he looked before");

    /// <summary>
    /// Takes only the id from the notification and has the profile manager update the rest, again
    /// within the current session.
    /// </summary>
    private static void OnProfileUpdated(PresenceNotificationProfileUpdatedPayload player) => ProfileManager.Instance
        .UpdateProfileData(player.ProfileId, DataModels.Get<UserSession>().CancellationToken)
        .Detach("A player is shown with his old name");
}
