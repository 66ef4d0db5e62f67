/*
 * Turns incoming room messages into events. CreateHandlers binds each kind of message to a lambda
 * or to a method: plain messages are passed on directly, while the Report methods unpack lists,
 * look up profiles and leave out unusable entries. Avatars are known by session id, and profileIds
 * must already hold the profile for that id when an avatar is reported. An event without a
 * listener is lost, as nothing is stored for later.
 */
using Vyx2.Social;
using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Rooms;

public sealed partial class ChatRoomService
{
    /// <summary>
    /// Raised when the list of avatars has arrived, but before the event for each avatar. A listener can subscribe to that event here.
    /// </summary>
    public event Action? OnAllAvatarsReceived;

    /// <summary>Raised when the list of interactions has arrived, but before the event for each interaction.</summary>
    public event Action? OnAllInteractionsReceived;

    /// <summary>
    /// Raised by both ReportAvatars and ReportSpawn; wasSpawnedBeforeMyAvatar tells which of them
    /// it was.
    /// </summary>
    public event AvatarSpawnedDelegate? OnAvatarSpawned;

    /// <summary>
    /// Raised for a new walk, and also for avatars that were already walking when the list of
    /// avatars arrived.
    /// </summary>
    public event AvatarDestinationReceivedDelegte? OnAvatarDestinationReceived;

    public event ObjectInteractionReceivedDelegate? OnObjectInteractionRecived;

    public event ObjectInteractionCanceledDelegate? OnObjectInteractionCanceled;

    public event AvatarMoodReceivedDelegate? OnAvatarMoodReceived;

    public event AvatarEmoteReceivedDelegate? OnAvatarEmoteReceived;

    public event AvatarCreatedNewUgcNotificationReceivedDelegate? OnAvatarCreatedNewUgcNotificationReceived;

    public event AvatarCreatedNewWaydNotificationReceivedDelegate? OnAvatarCreatedNewWaydNotificationReceived;

    public event AvatarLeveledUpDelegate? OnAvatarLeveledUpReceived;

    public event AvatarBecameVipDelegate? OnAvatarBecameVip;

    public event CarriableDataDelegate? OnAvatarEquipCarriable;

    public event CarriableAvatarIdDelegate? OnAvatarUnequipCarriable;

    public event CarriableDataDelegate? OnAvatarInteractWithCarriable;

    public event CarriableAvatarIdDelegate? OnAvatarCancelCarriableEffect;

    /// <summary>
    /// Comes from CarriablesInitialHandler; OnGetCarriablesInfoReceived has the same signature but
    /// comes from GetCarriablesInfoHandler.
    /// </summary>
    public event CarriableMappingInfosDelegate? OnCarriablesInitialReceived;

    public event CarriableMappingInfosDelegate? OnGetCarriablesInfoReceived;

    public event CarriablesOtherUserJoinedDelegate? OnOtherAvatarJoinedWithCarriable;

    public event CarriableEffectExpiredDelegate? OnAvatarCarriableEffectExpired;

    public event ItemTriggeredDelegate? OnItemTriggeredEvent;

    public event NewItemDelegate? OnNewItemEvent;

    /// <summary>
    /// The lambdas read the event fields when a message arrives, not when the array is built, so
    /// listeners can subscribe later and RemoveAllListeners takes effect without new handlers.
    /// Greetings are the exception: they go to the EventBus and are not affected by that method.
    /// Arguments after a null-conditional Invoke are evaluated only if there is a listener.
    /// </summary>
    private SocketMessageHandler[] CreateHandlers() =>
    [
        new MultiplayerRoomJoinedHandler(OnRoomJoined),
        new MultiplayerOtherUserJoinedHandler(OnUserJoined),
        new UserInteractionWithItemHandler(use => OnObjectInteractionRecived?.Invoke(use.AvatarId, use.ItemId, use.InteractionOption)),
        new UserInteractionWithItemCanceledHandler(use => OnObjectInteractionCanceled?.Invoke(use.AvatarId, use.ItemId)),
        new AllInteractionsHandler(ReportInteractions),
        new AllAvatarsHandler(ReportAvatars),
        new AvatarSpawnedHandler(ReportSpawn),
        new DestinationUpdatedHandler(walk => OnAvatarDestinationReceived?.Invoke(walk.SessionId, RoomPlaces.Checked(walk.Position.ToVector3()))),
        new EmoteReceivedHandler(emote => OnAvatarEmoteReceived?.Invoke(emote.SessionId, emote.Emote, emote.Looped)),
        new MoodReceivedHandler(mood => OnAvatarMoodReceived?.Invoke(mood.SessionId, mood.Mood)),
        new MultiplayerOtherUserLeftHandler(OnUserLeft),
        new MultiplayerKickWarning(_ => WarnOfInactivity()),
        new NewUgcCreatedNotificationReceivedHandler(
            news => OnAvatarCreatedNewUgcNotificationReceived?.Invoke(news.SessionId, news.Type, news.Snapshot, news.UgcId)),
        new NewWaydCreatedNotificationReceivedHandler(news => OnAvatarCreatedNewWaydNotificationReceived?.Invoke(news.SessionId, news.Text)),
        new UserLeveledUpHandler(news => OnAvatarLeveledUpReceived?.Invoke(news.SessionId, news.NewLevel)),
        new UserBecameVipHandler(news => OnAvatarBecameVip?.Invoke(news.SessionId)),
        new GreetingReceivedHandler(
            greeting => EventBus.Instance.Publish(new ShowGreetingEffectEvent(greeting.SenderSessionId, greeting.ReceiverSessionId, greeting.GreetingType))),
        new EquipCarriableHandler(hand => OnAvatarEquipCarriable?.Invoke(hand.Success, hand.ErrorReason, hand.Carriable, hand.SessionId)),
        new UnequipCarriableHandler(hand => OnAvatarUnequipCarriable?.Invoke(hand.SessionId)),
        new InteractWithCarriableHandler(hand => OnAvatarInteractWithCarriable?.Invoke(hand.Success, hand.ErrorReason, hand.Carriable, hand.SessionId)),
        new CancelCarriableEffectHandler(hand => OnAvatarCancelCarriableEffect?.Invoke(hand.SessionId)),
        new CarriablesInitialHandler(all => OnCarriablesInitialReceived?.Invoke(all.Carriables)),
        new GetCarriablesInfoHandler(all => OnGetCarriablesInfoReceived?.Invoke(all.Carriables)),
        new CarriablesOtherUserJoinedHandler(ReportNewcomersCarriable),
        new CarriableEffectExpiredHandler(effect => OnAvatarCarriableEffectExpired?.Invoke(effect.SessionId, effect.IsParentCarriableConsumed)),
        new ItemTriggerHandler(answer => OnItemTriggeredEvent?.Invoke(answer.Success, answer.ErrorReason)),
        new NewItemHandler(ReportNewItem),
    ];

    /// <summary>
    /// Flattens the list into one event for each player and prop. Prop 7 with sessions 3 and 4
    /// raises (3, 7, 0) and then (4, 7, 0).
    /// </summary>
    private void ReportInteractions(AllInteractionsPayload room)
    {
        OnAllInteractionsReceived?.Invoke();
        foreach (var prop in room.ItemsInUse)
        {
            // A prop may come without session ids; null counts as an empty list and raises
            // nothing.
            foreach (var sessionId in prop.SessionIds ?? [])
                OnObjectInteractionRecived?.Invoke(sessionId, prop.ItemId, 0);
        }
    }

    /// <summary>
    /// Reports each avatar as a spawn first and only then as emoting or walking, so that listeners
    /// know the avatar before they have to move it.
    /// </summary>
    private void ReportAvatars(AllAvatarsPayload room)
    {
        // Raised even if the list is empty or all its avatars are skipped, so it marks the arrival
        // of the answer and not of an avatar.
        OnAllAvatarsReceived?.Invoke();
        // An avatar whose position fails IsPlace is left out without an event or a log entry, and
        // the others still get through.
        foreach (var avatar in room.Avatars.Where(avatar => RoomPlaces.IsPlace(avatar.Position.ToVector3())))
        {
            var id = avatar.OwnerSessionId;
            // Listeners need a profile id, so an avatar without one cannot be reported. Only this
            // avatar is skipped; the loop goes on.
            if (!profileIds.TryGetValue(id, out var profileId))
            {
                Report.Error($"Failed to parse an avatar. Profile with session id {id} does not exist");
                continue;
            }

            // Comes before the spawn event, so the membership is already noted when listeners deal
            // with the avatar.
            NoteMembership(profileId, avatar.OwnerVipTier);
            // The mood is part of this event, so no separate mood event follows. The direction is
            // cast by number: Right, which is 2, becomes the AvatarDirection with the value 2.
            OnAvatarSpawned?.Invoke(
                id, profileId, avatar.TemplatePath, avatar.Position.ToVector3(), avatar.Mood, (AvatarDirection)avatar.Direction,
                myAvatar: false, avatar.Modifiers, wasSpawnedBeforeMyAvatar: true);

            // The payload names the emote but not whether it loops, so it is reported as looped. A
            // walking avatar gets a destination event only if the destination is present and
            // passes IsPlace; otherwise it is reported just at its position.
            if (avatar.State == AvatarState.Emoting)
                OnAvatarEmoteReceived?.Invoke(id, avatar.Emote, looped: true);
            else if (avatar.State == AvatarState.Walking && avatar.Destination?.ToVector3() is { } destination && RoomPlaces.IsPlace(destination))
                OnAvatarDestinationReceived?.Invoke(id, destination);
        }
    }

    /// <summary>
    /// Marks the player as a member at once. The room's own message about a new membership does not reach players who enter the room later.
    /// </summary>
    private static void NoteMembership(string profileId, string? vipTier)
    {
        // An empty or missing tier leaves things as they are; it does not withdraw a membership
        // noted earlier.
        if (!string.IsNullOrEmpty(vipTier))
            ProfileStatusRenderController.Instance.ExpectMembership(profileId);
    }

    /// <summary>
    /// Handles a single spawn, the player's own included, which is recognised by comparing its
    /// session id with localSessionId.
    /// </summary>
    private void ReportSpawn(AvatarSpawnedPayload avatar)
    {
        var id = avatar.SessionId;
        // Without a profile the spawn is reported as an error and dropped; it is not tried again
        // when the profile becomes known.
        if (!profileIds.TryGetValue(id, out var profileId))
        {
            Report.Error("Failed to spawn avatar", $"Profile for SessionId: '{id}' is not in map");
            return;
        }

        NoteMembership(profileId, avatar.OwnerVipTier);
        // The position goes through RoomPlaces.Checked here, whereas ReportAvatars filters with
        // IsPlace. The cast of DirectionAsInt does not check the range, so a number that
        // AvatarDirection does not define would reach the listeners unchanged.
        OnAvatarSpawned?.Invoke(
            id, profileId, avatar.TemplatePath, RoomPlaces.Checked(avatar.Position.ToVector3()), avatar.Mood, (AvatarDirection)avatar.DirectionAsInt,
            myAvatar: id == localSessionId, avatar.Modifiers, wasSpawnedBeforeMyAvatar: false);
    }

    private void ReportNewcomersCarriable(CarriablesOtherUserJoinedPayload newcomer)
    {
        // A newcomer without a carriable raises no event, so listeners never get null here.
        if (newcomer.Carriable is { } carriable)
            OnOtherAvatarJoinedWithCarriable?.Invoke(carriable);
    }

    private void ReportNewItem(NewItemHandlerPayload news)
    {
        // Item is optional in the payload. Without it there is nothing to show and no event is
        // raised, but the two ids inside an item may still be null.
        if (news.Item is { } item)
            OnNewItemEvent?.Invoke(news.SessionId, item.GraphicsResourceId, item.InventoryItemId);
    }
}
