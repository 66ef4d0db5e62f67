using Vyx2.Analytics;
using Vyx2.Shops;
using Zephra.Rewards;
using Zephra.Social;

namespace Vyx2.Rooms;

public sealed partial class ChatRoomController
{
    private bool isEntering;

    /// <summary>Id of the seat or bed that the player had when he left the room for something else. Null once he has clicked the floor to get up.</summary>
    private int? seatToUseAgain;

    /// <summary>Enters a room. The task ends when the player's avatar is in the room.</summary>
    /// <param name="newService">The connection, which must have joined the room already.</param>
    /// <param name="previousRoomType">The room that the player comes from. He appears at the door that leads there.</param>
    /// <param name="token">Cancels entering and leaves the room again.</param>
    /// <exception cref="RoomEntryException">The connection was lost, or the avatar did not appear in time.</exception>
    public async Task EnterChatroom(ChatRoomService newService, string? previousRoomType, CancellationToken token)
    {
        LeaveServer();
        WayBack.ClosePopup();
        VYX2Analytics.FeatureOpened(newService.RoomType ?? "");
        (service, isEntering) = (newService, true);
        PetController.SetToken(visit.Token);
        PetController.SetService(newService);
        ListenToConnection(newService);
        var knowsOthers = false;
        newService.OnAllAvatarsReceived += () => knowsOthers = true;
        newService.RequestAllAvatars();
        ListenToPlayer();
        EventBus.Instance.Publish(new RoomLoadingStatusEvent(RoomLoadingStatusEventType.LoadingDone));

        var deadline = App.Clock.RealTime + ChatRoomManager.Instance.Patience;
        try
        {
            // The player's place is chosen so that it is clear of the other avatars, so they must be known first.
            await App.Loop.Until(() => knowsOthers || IsHopeless(), token);
            if (!IsHopeless())
            {
                SpawnMyAvatar(previousRoomType);
                newService.RequestAllInteractions();
                newService.SendGetCarriableInfo();
            }

            await App.Loop.Until(() => IsActive || IsHopeless(), token);
            if (!IsActive)
                throw new RoomEntryException($"The player's avatar did not appear in {CurrentRoomType}.");

            // If the program is killed, the player comes back to this room and not to the one before.
            SavePositionInBackground();
            roomViewer.UseAgain(seatToUseAgain);
            seatToUseAgain = null;
        }
        finally
        {
            if (service == newService && !IsActive)
                LeaveServer();
            if (service is null || service == newService)
                isEntering = false;
        }

        bool IsHopeless() => service != newService || !newService.Connected || App.Clock.RealTime > deadline;
    }

    public void SpawnMyAvatar(string? cameFromRoom)
    {
        var player = DataModels.Get<ChatRoomUserData>();
        var (position, direction, seat) = SpawnPlace.Find(roomViewer, player.ChatRoomPositionData, cameFromRoom);
        seatToUseAgain = awaitedDestination is null ? seat : null;
        service?.RequestAvatarSpawn(position, player.Mood, direction, [.. player.Modifiers]);
    }

    /// <summary>
    /// Subscribes to the connection. Changes of avatars and props are ignored until the complete lists have arrived, which contain all earlier
    /// changes.
    /// </summary>
    private void ListenToConnection(ChatRoomService room)
    {
        room.OnConnectionLost += ConnectionLost;
        room.OnReconnected += Reconnected;
        room.OnRoomJoinError += ReRequestTheRoom;
        room.OnConnectionFailed += ReRequestTheRoom;
        room.OnDisconnected += DisconnectFromServer;
        room.OnAllAvatarsReceived += SubscibeToAvatarEvents;
        room.OnAllInteractionsReceived += SubscribeToInteractionEvents;
    }

    private void SubscibeToAvatarEvents()
    {
        var room = service!;
        room.OnAllAvatarsReceived -= SubscibeToAvatarEvents;
        room.OnAvatarSpawned += AvatarSpawned;
        EventBus.Instance.BindToEvent<ChatRoomUserLeftEvent>(OnAvatarLeft);
        room.OnAvatarDestinationReceived += SetAvatarDestination;
        if (!Config.TestMode)
            room.OnObjectInteractionCanceled += CancelInteraction;
        room.OnAvatarMoodReceived += SetAvatarMood;
        room.OnAvatarEmoteReceived += SetAvatarEmote;
        room.OnAvatarLeveledUpReceived += AvatarLeveledUp;
        room.OnAvatarBecameVip += AvatarBecameVip;
        room.OnAvatarCreatedNewUgcNotificationReceived += ShowNewUgcCreatedNotification;
        room.OnAvatarCreatedNewWaydNotificationReceived += ShowNewWaydCreatedNotification;
        room.OnAvatarEquipCarriable += CheckIfShouldEquipCarriable;
        room.OnAvatarUnequipCarriable += UnsetAvatarCarriable;
        room.OnAvatarInteractWithCarriable += CheckIfShouldInteractWithCarriable;
        room.OnAvatarCancelCarriableEffect += CancelCarriableEffect;
        room.OnCarriablesInitialReceived += SetCarriablesOnAvatars;
        room.OnGetCarriablesInfoReceived += SetCarriablesOnAvatars;
        room.OnOtherAvatarJoinedWithCarriable += SetCarriableOnOtherAvatarJoined;
        room.OnAvatarCarriableEffectExpired += CarriableEffectExpired;
        room.OnItemTriggeredEvent += OnItemTriggered;
        room.OnNewItemEvent += OnNewItem;
    }

    private void SubscribeToInteractionEvents()
    {
        service!.OnAllInteractionsReceived -= SubscribeToInteractionEvents;
        service.OnObjectInteractionRecived += OtherPlayerInteracted;
    }

    private void UnsubscribeFromService(ChatRoomService room)
    {
        room.RemoveAllListeners();
        EventBus.Instance.UnbindFromEvent<ChatRoomUserLeftEvent>(OnAvatarLeft);
    }

    private void ListenToPlayer()
    {
        roomViewer.InteractionRequested += ObjectInteractionRequested;
        roomViewer.InteractionTriggered += InteractionTriggered;
        roomViewer.ClickedOnAvatar += ClickedOnAvatar;
        roomViewer.AvatarStopped += AvatarStopped;
        Managers.RelationshipManager.OnRelationshipAdded += RelationshipAdded;
        Managers.RelationshipManager.OnRelationshipRemoved += RelationshipRemoved;
        EventBus.Instance.BindToEvent<ExperienceEvent>(OnPlayerLeveledUp);
        EventBus.Instance.BindToEvent<YouAreNowVipPopupClosedEvent>(YouAreNowVipPopupClosed);
        actionRunner.InteractionFinished += InteractionFinished;
    }

    private void StopListeningToPlayer()
    {
        roomViewer.InteractionRequested -= ObjectInteractionRequested;
        roomViewer.InteractionTriggered -= InteractionTriggered;
        roomViewer.ClickedOnAvatar -= ClickedOnAvatar;
        roomViewer.AvatarStopped -= AvatarStopped;
        Managers.RelationshipManager.OnRelationshipAdded -= RelationshipAdded;
        Managers.RelationshipManager.OnRelationshipRemoved -= RelationshipRemoved;
        EventBus.Instance.UnbindFromEvent<ExperienceEvent>(OnPlayerLeveledUp);
        EventBus.Instance.UnbindFromEvent<YouAreNowVipPopupClosedEvent>(YouAreNowVipPopupClosed);
        actionRunner.InteractionFinished -= InteractionFinished;
    }
}
