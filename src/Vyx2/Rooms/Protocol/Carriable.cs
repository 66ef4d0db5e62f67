using Zephra.Net;

namespace Vyx2.Rooms;

/// <summary>A thing in somebody's hand, as a room tells of it.</summary>
public sealed record Carriable(string? InventoryItemId, string? GraphicsResourceId, string? Colors = null) : SocketPayload;
