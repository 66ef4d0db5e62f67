/*
 * Shares a player's news with the room: new content, a new WAYD, a higher level or a VIP
 * membership. Each kind uses one code for both directions, but the outgoing and incoming payloads
 * differ. The sender leaves out its own session id, and the incoming payload has one to show whose
 * news it is.
 */
using Zephra.Net;
using static Vyx2.Rooms.VYXMultiplayerMessageType;

namespace Vyx2.Rooms;

public sealed class NewUgcCreatedNotificationMessage(string? ugcId)
    : MultiplayerSocketMessageTyped<NewUgcCreatedNotificationMessagePayload>(SHARE_CONTENT_SNAPSHOT, new(ugcId));

public sealed record NewUgcCreatedNotificationMessagePayload(string? UgcId) : SocketPayload;

/// <summary>
/// Only UgcId goes out; the snapshot and the type are present only in this incoming form.
/// </summary>
public sealed record NewUgcCreatedNotificationPayload(int SessionId, string? Snapshot, string? Type, string? UgcId) : SocketPayload;

public sealed class NewUgcCreatedNotificationReceivedHandler(Action<NewUgcCreatedNotificationPayload> callback)
    : SocketMessageHandlerFromJsonString<NewUgcCreatedNotificationPayload>(SHARE_CONTENT_SNAPSHOT, callback);

public sealed class NewWaydCreatedNotificationMessage(string? ugcId)
    : MultiplayerSocketMessageTyped<NewWaydCreatedNotificationMessagePayload>(SHARE_WAYD, new(ugcId));

public sealed record NewWaydCreatedNotificationMessagePayload(string? UgcId) : SocketPayload;

/// <summary>
/// Holds a text where the outgoing message had an id, so the two records cannot replace each other.
/// </summary>
public sealed record NewWaydCreatedNotificationPayload(int SessionId, string? Text) : SocketPayload;

public sealed class NewWaydCreatedNotificationReceivedHandler(Action<NewWaydCreatedNotificationPayload> callback)
    : SocketMessageHandlerFromJsonString<NewWaydCreatedNotificationPayload>(SHARE_WAYD, callback);

public sealed class UserLeveledUpMessage(int newLevel)
    : MultiplayerSocketMessageTyped<LeveledUpMessagePayload>(LEVEL_UP_MESSAGE, new(newLevel));

public sealed record LeveledUpMessagePayload(int NewLevel) : SocketPayload;

public sealed record LevelUpPayload(int SessionId, int NewLevel) : SocketPayload;

public sealed class UserLeveledUpHandler(Action<LevelUpPayload> callback)
    : SocketMessageHandlerFromJsonString<LevelUpPayload>(LEVEL_UP_MESSAGE, callback);

public sealed class UserBecameVipMessage()
    : MultiplayerSocketMessageTyped<UserBecameVipPayload>(BECAME_VIP_MESSAGE, new());

public sealed record UserBecameVipPayload : SocketPayload;

/// <summary>
/// Belongs to the VIP news in spite of its name: UserBecameVipHandler parses it, while level news
/// uses LevelUpPayload.
/// </summary>
public sealed record UserLeveledUpPayload(int SessionId) : SocketPayload;

public sealed class UserBecameVipHandler(Action<UserLeveledUpPayload> callback)
    : SocketMessageHandlerFromJsonString<UserLeveledUpPayload>(BECAME_VIP_MESSAGE, callback);
