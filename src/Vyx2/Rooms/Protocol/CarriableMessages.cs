/*
 * Defines the messages for taking, putting away and using a carriable, and for ending its effect.
 * A request and its incoming counterpart share a message type but have different payloads, so the
 * two records must not be swapped. Each handler passes its payload to the callback given at
 * construction.
 */
using Zephra.Net;
using static Vyx2.Rooms.VYXMultiplayerMessageType;

namespace Vyx2.Rooms;

public sealed class EquipCarriableMessage(string? itemId)
    : MultiplayerSocketMessageTyped<EquipCarriableMessagePayload>(EQUIP_CARRIABLE, new(itemId));

public sealed record EquipCarriableMessagePayload(string? ItemId) : SocketPayload;

/// <summary>
/// Success must be checked first; the reason, the carriable and the session id may each be null.
/// </summary>
public sealed record EquipCarriablePayload(bool Success, string? ErrorReason, Carriable? Carriable, int? SessionId) : SocketPayload;

public sealed class EquipCarriableHandler(Action<EquipCarriablePayload> callback)
    : SocketMessageHandlerFromJsonString<EquipCarriablePayload>(EQUIP_CARRIABLE, callback);

public sealed class UnequipCarriableMessage()
    : MultiplayerSocketMessageTyped<UnequipCarriableMessagePayload>(UNEQUIP_CARRIABLE, new());

public sealed record UnequipCarriableMessagePayload : SocketPayload;

/// <summary>
/// Unlike the payload for equipping, this has no success flag, and its session id cannot be null.
/// </summary>
public sealed record UnequipCarriablePayload(int SessionId) : SocketPayload;

public sealed class UnequipCarriableHandler(Action<UnequipCarriablePayload> callback)
    : SocketMessageHandlerFromJsonString<UnequipCarriablePayload>(UNEQUIP_CARRIABLE, callback);

public sealed class InteractWithCarriableMessage()
    : MultiplayerSocketMessageTyped<InteractWithCarriableMessagePayload>(INTERACT_WITH_CARRIABLE, new());

public sealed record InteractWithCarriableMessagePayload : SocketPayload;

/// <summary>
/// Has the same shape as EquipCarriablePayload but belongs to another message type, so each needs
/// its own handler.
/// </summary>
public sealed record InteractWithCarriablePayload(bool Success, string? ErrorReason, Carriable? Carriable, int? SessionId) : SocketPayload;

public sealed class InteractWithCarriableHandler(Action<InteractWithCarriablePayload> callback)
    : SocketMessageHandlerFromJsonString<InteractWithCarriablePayload>(INTERACT_WITH_CARRIABLE, callback);

public sealed class CancelCarriableEffectMessage()
    : MultiplayerSocketMessageTyped<CancelCarriablePayload>(CANCEL_CARRIABLE_INTERACTION, new());

/// <summary>
/// This is the empty outgoing payload; the incoming one is CancelCarriableEffectPayload, which adds
/// the session id.
/// </summary>
public sealed record CancelCarriablePayload : SocketPayload;

public sealed record CancelCarriableEffectPayload(int SessionId) : SocketPayload;

public sealed class CancelCarriableEffectHandler(Action<CancelCarriableEffectPayload> callback)
    : SocketMessageHandlerFromJsonString<CancelCarriableEffectPayload>(CANCEL_CARRIABLE_INTERACTION, callback);

/// <summary>
/// Has no request here: it only comes in. The flag tells whether the parent carriable was used up
/// along with the effect.
/// </summary>
public sealed record CarriableEffectExpiredPayload(int SessionId, bool IsParentCarriableConsumed) : SocketPayload;

public sealed class CarriableEffectExpiredHandler(Action<CarriableEffectExpiredPayload> callback)
    : SocketMessageHandlerFromJsonString<CarriableEffectExpiredPayload>(CARRIABLE_EFFECT_EXPIRED, callback);
