/*
 * Cuts the service off from its listeners by setting its events to null. This has to happen inside
 * the class, because C# lets outsiders only add or remove their own handlers. A new event needs an
 * entry here, or its listeners outlive the visit.
 */
namespace Vyx2.Rooms;

public sealed partial class ChatRoomService
{
    /// <summary>Removes all listeners at the end of a visit, so that nobody receives events of this room any more.</summary>
    public void RemoveAllListeners()
    {
        // A chain works only for events of one delegate type, since each assignment passes on a
        // typed value; the tuples below can mix types.
        OnConnected = OnConnectionFailed = OnJoinedRoom = OnConnectionLost = OnReconnected = OnRoomJoinError = null;
        OnAllAvatarsReceived = OnAllInteractionsReceived = null;
        OnAvatarEquipCarriable = OnAvatarInteractWithCarriable = null;
        OnAvatarUnequipCarriable = OnAvatarCancelCarriableEffect = null;
        OnCarriablesInitialReceived = OnGetCarriablesInfoReceived = null;
        OnDisconnected = null;
        OnAvatarSpawned = null;
        OnAvatarDestinationReceived = null;
        OnObjectInteractionRecived = null;
        OnObjectInteractionCanceled = null;
        OnAvatarMoodReceived = null;
        OnAvatarEmoteReceived = null;
        (OnAvatarCreatedNewUgcNotificationReceived, OnAvatarCreatedNewWaydNotificationReceived) = (null, null);
        OnAvatarLeveledUpReceived = null;
        OnAvatarBecameVip = null;
        OnItemTriggeredEvent = null;
        OnNewItemEvent = null;
        (OnOtherAvatarJoinedWithCarriable, OnAvatarCarriableEffectExpired) = (null, null);
    }
}
