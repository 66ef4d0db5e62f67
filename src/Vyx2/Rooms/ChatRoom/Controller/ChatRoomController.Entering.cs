using Vyx2.Analytics;
using Vyx2.Shops;
using Zephra.Rewards;
using Zephra.Social;

namespace Vyx2.Rooms;

public sealed partial class ChatRoomController
{
    private bool isEntering;

    /// <summary>Ends when the player's avatar stands in the room.</summary>
    /// <param name="newService">One that has joined the room.</param>
    /// <param name="previousRoomType">The room at whose door the player arrives.</param>
    /// <param name="token">Leaves the room again.</param>
    /// <exception cref="RoomEntryException">The connection has ended, or the avatar does not come.</exception>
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
            // Where the player appears depends on where the others stand.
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
        var (position, direction) = SpawnPlace.Find(roomViewer, player.ChatRoomPositionData, cameFromRoom);
        service?.RequestAvatarSpawn(position, player.Mood, direction, [.. player.Modifiers]);
    }

    /// <summary>News of avatars and props count only from the complete lists on, which hold all that happened before.</summary>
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
        service.OnObjectInteractionRecived += InteractWithObject;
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
