using Zephra.Net;

namespace Vyx2.Rooms;

/// <summary>The item that an avatar holds, the item whose effect it is under, and how many more seconds that effect lasts.</summary>
public sealed record CarriablesMapping(int SessionId, Carriable? EquippedCarriable, Carriable? CarriableEffect, float? CarriableEffectRemainingTime)
    : SocketPayload;
