using Zephra.Net;

namespace Vyx2.Rooms;

/// <summary>A thing in somebody's hand, as a room tells of it.</summary>
public sealed record Carriable(string? InventoryItemId, string? GraphicsResourceId) : SocketPayload;

/// <summary>What an avatar holds, and the thing whose effect is on it for some more seconds.</summary>
public sealed record CarriablesMapping(int SessionId, Carriable? EquippedCarriable, Carriable? CarriableEffect, float? CarriableEffectRemainingTime)
    : SocketPayload;
