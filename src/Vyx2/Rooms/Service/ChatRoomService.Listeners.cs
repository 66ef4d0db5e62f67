namespace Vyx2.Rooms;

public sealed partial class ChatRoomService
{
    /// <summary>For the end of a visit, after which nobody is to hear of this room any more.</summary>
    public void RemoveAllListeners()
    {
        OnConnected = OnConnectionFailed = OnJoinedRoom = OnConnectionLost = OnReconnected = OnRoomJoinError = null;
        OnAllAvatarsReceived = OnAllInteractionsReceived = null;
        OnAvatarEquipCarriable = OnAvatarInteractWithCarriable = null;
        OnAvatarUnequipCarriable = OnAvatarCancelCarriableEffect = null;
        OnCarriablesInitialReceived = OnGetCarriablesInfoReceived = null;
        (OnDisconnected, OnAvatarSpawned, OnAvatarDestinationReceived) = (null, null, null);
        (OnObjectInteractionRecived, OnObjectInteractionCanceled, OnAvatarMoodReceived, OnAvatarEmoteReceived) = (null, null, null, null);
        (OnAvatarCreatedNewUgcNotificationReceived, OnAvatarCreatedNewWaydNotificationReceived) = (null, null);
        (OnAvatarLeveledUpReceived, OnAvatarBecameVip, OnItemTriggeredEvent, OnNewItemEvent) = (null, null, null, null);
        (OnOtherAvatarJoinedWithCarriable, OnAvatarCarriableEffectExpired) = (null, null);
    }
}
