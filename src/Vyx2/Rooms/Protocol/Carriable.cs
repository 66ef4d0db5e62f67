using Zephra.Net;

namespace Vyx2.Rooms;

/// <summary>An item in an avatar's hand, in the format of the room's server.</summary>
public sealed record Carriable(string? InventoryItemId, string? GraphicsResourceId, string? Colors = null) : SocketPayload;
