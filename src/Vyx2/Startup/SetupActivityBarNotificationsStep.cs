/*
 * Connects what friends do with the activity bar. The step first registers a card and an icon for
 * the kinds of activity, then subscribes to presence notifications and to events about creations.
 * Each handler builds an ActivityBarPayloadOverride and passes it to Show, which publishes it on
 * the event bus. Comments wait until the bar and the list of friends are ready, and creations
 * until their details are fetched. The deletion of a creation takes the news of its comments off
 * the bar again.
 */
using Vyx2.Account;
using Vyx2.Creations;
using Vyx2.Rooms;
using Vyx2.Social;
using Zephra.Account;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Social;
using Zephra.Startup;

namespace Vyx2.Startup;

/// <summary>Shows the player what his friends do: gifts, comments and new creations.</summary>
public sealed class SetupActivityBarNotificationsStep() : BootstrapStepBase(nameof(SetupActivityBarNotificationsStep))
{
    /// <summary>
    /// Used both in the registration and in the payload of a gift. The two have to agree, so change
    /// the value only here.
    /// </summary>
    private const string GiftReceivedIconStyle = "4ac2180a-0102-4a5a-b334-c3bea6eddd0d";
    private const string CommentedOnUGCCreatedIconStyle = "490568a5-44da-4962-b533-1a879beb8ed4";

    protected override Task RunInternal(CancellationToken token)
    {
        Presence.RegisterActivityBar(ActivityType.GREETING_RECEIVED, typeof(ActivityCardGreeting), ActivityBarGreetingPayload.IconStyle);
        Presence.RegisterActivityBar(ActivityType.GIFT_RECEIVED, typeof(ActivityCardGeneric), GiftReceivedIconStyle);
        Presence.RegisterActivityBar(ActivityTypeVYX2.SOMEONE_COMMENTED_ON_YOUR_UGC, typeof(ActivityCardGeneric), CommentedOnUGCCreatedIconStyle);
        // Only the card is registered here. The icon depends on the kind of creation and follows
        // in ShowCreation.
        ActivityCardFactory.Instance.RegisterActivity(ActivityTypeVYX2.UGC_CREATED, typeof(ActivityCardGeneric));
        ActivityCardFactory.Instance.RegisterActivity(ActivityType.ROOM_INVITE_RECEIVED, typeof(ActivityCardInviteOverride));

        // The cards are registered before these subscriptions, so a notification that comes at
        // once already finds its card.
        var presence = PresenceConnection.Instance;
        presence.RegisterToNotification<PresenceNotificationGiftGivenPayload>(NotificationName.GiftReceived, OnGiftReceived);
        presence.RegisterToNotification<PresenceNotificationCommentCreatedPayload>(NotificationName.CommentCreatedEvent, OnCommentCreatedEvent);
        ServiceLocator.GetInstance<IEventBus>().BindToEvent<UgcCreatedEvent>(created => Announce(created.UgcId).Detach("A friend's creation could not be announced"));
        ServiceLocator.GetInstance<IEventBus>().BindToEvent<UgcDeletedEvent>(deleted => ForgetComments(deleted.UgcId));
        // Not awaited, since the map may load much later and the start must not wait for it. Until
        // then invitations lack the pictures.
        SetupWorldMapConfig().Detach("Invitations have no pictures of rooms");
        return Task.CompletedTask;
    }

    private static void OnGiftReceived(PresenceNotificationGiftGivenPayload gift)
    {
        Show(new ActivityBarPayloadOverride(ActivityType.GIFT_RECEIVED, gift.GiverProfileId, GiftReceivedIconStyle, gift));
        // The bar only shows the gift. This second event tells the other parts of the game that
        // one has arrived.
        ServiceLocator.GetInstance<IEventBus>().Publish(new GiftsEvent(GiftsEventType.GIFT_RECEIVED));
    }

    private static void OnCommentCreatedEvent(PresenceNotificationCommentCreatedPayload comment) =>
        Announce(comment).Detach("The player does not hear of a friend's comment");

    /// <summary>
    /// Waits for the bar, which drops what comes while it is hidden, and for the list of friends. Comments that a player has missed come before his first
    /// room.
    /// </summary>
    private static async Task Announce(PresenceNotificationCommentCreatedPayload comment)
    {
        // The wait ends with the session, so that a comment for one player is not shown after he
        // has signed out.
        await App.Loop.Until(
            static () => Controllers.Get<ActivityBarController>().View is { Visible: true } && Managers.RelationshipManager.GetFriendsList() is not null,
            DataModels.Get<UserSession>().CancellationToken);
        // Asked only after the wait, because the answer needs the loaded list of friends. Comments
        // of people who are not approved friends are dropped.
        if (Managers.RelationshipManager.GetRelationshipState(comment.CommentAuthorProfileId) == RelationshipState.Approved)
            Show(new ActivityBarPayloadOverride(ActivityTypeVYX2.SOMEONE_COMMENTED_ON_YOUR_UGC, comment.CommentAuthorProfileId, CommentedOnUGCCreatedIconStyle, comment));
    }

    /// <summary>Takes the news of comments away whose creation is gone, since they would lead nowhere.</summary>
    private static void ForgetComments(string creationId)
    {
        var bar = Controllers.Get<ActivityBarController>();
        // ToList takes a copy first, since ClearActivity may change the models while the loop
        // runs.
        foreach (var news in bar.ActivityBarItemModels.Values.Select(friend => friend.Payload).OfType<ActivityBarPayloadOverride>().ToList())
        {
            // The thread of a comment carries the id of the creation it belongs to. News without a
            // comment, such as a gift, gives null here and stays.
            if (news.GetCommentCreatedPayload()?.ThreadId == creationId)
                bar.ClearActivity(news);
        }
    }

    private static async Task Announce(string creationId)
    {
        // If no details are found, perhaps because the creation is already gone, nothing is
        // announced.
        if (await UgcManager.GetUgcInfo(creationId, CancellationToken.None) is { } info)
            ShowCreation(info);
    }

    private static void ShowCreation(PGCDownloadingInfoBase info)
    {
        // Private creations are not announced, nor are the player's own, as the bar is about
        // friends.
        if (info.PrivacyStatus == nameof(PrivacyStatus.Private) || info.Owner == Current.Profile?.Id)
            return;

        // The pattern fails only if the kind is unknown. Such a creation is logged and left out,
        // as there is no icon for it.
        if (CreationKinds.Find(info.Type) is not { ActivityIconStyle: var iconStyle })
        {
            Log.Info("SetupActivityBarNotificationsStep:OnUgcCreated: This UGC type is not supported on Activity bar notification yet, UGC type: " + info.Type);
            return;
        }

        // The bubble takes its icon from this registration, and each kind of creation has an icon of its own.
        ActivityBubbleFactory.RegisterIcons(ActivityTypeVYX2.UGC_CREATED, iconStyle);
        // Carries the icon that was registered just before, so keep the two lines together and in
        // this order.
        Show(new ActivityBarPayloadOverride(ActivityTypeVYX2.UGC_CREATED, info.Owner, iconStyle, info));
    }

    private static void Show(ActivityBarPayloadOverride activity) =>
        ServiceLocator.GetInstance<IEventBus>().Publish(new ActivityBarEvent(ActivityBarEventType.SHOW_ACTIVITY, activity));

    /// <summary>Gives invitations the pictures of rooms from the map, as soon as the map has loaded.</summary>
    private static async Task SetupWorldMapConfig()
    {
        await App.Loop.Until(() => WorldMapLoader.Config is not null);
        // ToDictionary throws if two buttons share a room id. The task then fails, and invitations
        // stay without pictures. The textures belong to the map, so the providers are told not to
        // destroy them.
        ActivityCardFactory.Instance.RegisterAssets(
            ActivityType.ROOM_INVITE_RECEIVED,
            WorldMapLoader.Config!.Buttons.ToDictionary(
                button => button.RoomId,
                IDynamicImageAssetProvider (button) => new DynamicImageTextureProvider(button.Texture!, destroyOnClean: false)));
    }
}
