/*
 * Sends a trigger for a prop and receives what comes of it. The direct answer returns under
 * ITEM_TRIGGER and tells only success or an error number; the item itself arrives separately under
 * NEW_ITEM, with the session id of the player concerned.
 */
using Zephra.Net;
using static Vyx2.Rooms.VYXMultiplayerMessageType;

namespace Vyx2.Rooms;

/// <summary>Asks the server for the item that a prop gives away or sells.</summary>
public sealed class ItemTriggerMessage(int itemId, string? action)
    : MultiplayerSocketMessageTyped<ItemTriggerMessagePayload>(ITEM_TRIGGER, new(itemId, action));

public sealed record ItemTriggerMessagePayload(int ItemId, string? Action) : SocketPayload;

public sealed record ItemTriggerHandlerPayload(bool Success, int ErrorReason) : SocketPayload;

public sealed class ItemTriggerHandler(Action<ItemTriggerHandlerPayload> callback)
    : SocketMessageHandlerFromJsonString<ItemTriggerHandlerPayload>(ITEM_TRIGGER, callback);

/// <summary>
/// Item may be null; ReportNewItem in ChatRoomService then raises no event.
/// </summary>
public sealed record NewItemHandlerPayload(int SessionId, NewItemItem? Item) : SocketPayload;

public sealed class NewItemHandler(Action<NewItemHandlerPayload> callback)
    : SocketMessageHandlerFromJsonString<NewItemHandlerPayload>(NEW_ITEM, callback);

public sealed record NewItemItem(string? GraphicsResourceId, string? InventoryItemId) : SocketPayload;
