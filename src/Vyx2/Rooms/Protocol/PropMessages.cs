/*
 * Tells the server when the player starts, cancels or finishes using a prop, and reports what
 * others do with props. Starting and cancelling have separate codes for each direction.
 * GetAllInteractionsMessage asks for the state of the whole room, and AllInteractionsHandler
 * receives the answer under the same code.
 */
using Newtonsoft.Json;
using Zephra.Net;
using static Vyx2.Rooms.VYXMultiplayerMessageType;

namespace Vyx2.Rooms;

public sealed class InteractWithItemMessage(int itemId, int interactionOption)
    : MultiplayerSocketMessageTyped<SendObjectInteractionMessagePayload>(C2S_INTERACT_WITH_ITEM, new(itemId, interactionOption));

public sealed record SendObjectInteractionMessagePayload(int ItemId, int InteractionOptionId) : SocketPayload;

/// <summary>
/// The JSON fields "sessionId" and "interactionOptionId" are mapped to other names here. An avatar
/// id in this code is therefore the session id of its player, not a separate number.
/// </summary>
public sealed record UserInteractionWithItemPayload(
    int ItemId, [property: JsonProperty("sessionId")] int AvatarId, [property: JsonProperty("interactionOptionId")] int InteractionOption) : SocketPayload;

public sealed class UserInteractionWithItemHandler(Action<UserInteractionWithItemPayload> callback)
    : SocketMessageHandlerFromJsonString<UserInteractionWithItemPayload>(S2C_USER_INTERACTS_WITH_ITEM, callback);

public sealed class CancelItemInteractionMessage(int propId)
    : MultiplayerSocketMessageTyped<CancelItemInteractionMessagePayload>(C2S_CANCEL_ITEM_INTERACTION, new(propId));

public sealed record CancelItemInteractionMessagePayload(int ItemId) : SocketPayload;

public sealed record UserInteractionWithItemCanceledPayload(int ItemId, [property: JsonProperty("sessionId")] int AvatarId) : SocketPayload;

public sealed class UserInteractionWithItemCanceledHandler(Action<UserInteractionWithItemCanceledPayload> callback)
    : SocketMessageHandlerFromJsonString<UserInteractionWithItemCanceledPayload>(S2C_USER_CANCELED_ITEM_INTERACTION, callback);

public sealed class FinishItemInteractionMessage(int propId)
    : MultiplayerSocketMessageTyped<FinishItemInteractionMessagePayload>(FINISH_INTERACTION_MESSAGE, new(propId));

public sealed record FinishItemInteractionMessagePayload(int ItemId) : SocketPayload;

/// <summary>
/// Needs no payload, so it derives from the untyped message class.
/// </summary>
public sealed class GetAllInteractionsMessage() : MultiplayerSocketMessage(GET_ALL_INTERACTIONS);

public sealed record AllInteractionsPayload(InteractionMapping[] ItemsInUse) : SocketPayload
{
    /// <summary>
    /// Replaces the property that the record would generate, so that ReportInteractions loops over
    /// the result of Entries and not over the raw parameter.
    /// </summary>
    public InteractionMapping[] ItemsInUse { get; } = Entries(ItemsInUse);
}

public sealed class AllInteractionsHandler(Action<AllInteractionsPayload> callback)
    : SocketMessageHandlerFromJsonString<AllInteractionsPayload>(GET_ALL_INTERACTIONS, callback);

/// <summary>A prop and the session ids of all players who are using it.</summary>
public sealed record InteractionMapping(int ItemId, int[]? SessionIds) : SocketPayload;
