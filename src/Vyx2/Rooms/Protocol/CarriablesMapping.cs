using Zephra.Net;

namespace Vyx2.Rooms;

/// <summary>What an avatar holds, and the thing whose effect is on it for some more seconds.</summary>
public sealed record CarriablesMapping(int SessionId, Carriable? EquippedCarriable, Carriable? CarriableEffect, float? CarriableEffectRemainingTime)
    : SocketPayload;
