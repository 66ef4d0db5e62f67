/*
 * Gives the events of ChatRoomService their signatures, so that listeners get plain values and
 * need not know most of the network payloads. An avatarId is the session id of the avatar's
 * player.
 */
using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>
/// The last flag is true for avatars from the room's list and false for those that spawn later, the
/// player's own included.
/// </summary>
public delegate void AvatarSpawnedDelegate(
    int avatarId,
    string profileId,
    string? templateName,
    Vector3 position,
    string? mood,
    AvatarDirection direction,
    bool myAvatar,
    string[]? modifiers,
    bool wasSpawnedBeforeMyAvatar);

public delegate void AvatarDestinationReceivedDelegte(int avatarId, Vector3 destination);

/// <summary>
/// interactionOption is 0 if the interaction comes from the list of the whole room, which does not
/// carry the option.
/// </summary>
public delegate void ObjectInteractionReceivedDelegate(int avatarId, int objectId, int interactionOption);

public delegate void ObjectInteractionCanceledDelegate(int avatarId, int objectId);

public delegate void AvatarMoodReceivedDelegate(int avatarId, string? mood);

public delegate void AvatarEmoteReceivedDelegate(int avatarId, string? emote, bool looped);

public delegate void AvatarCreatedNewUgcNotificationReceivedDelegate(int avatarId, string? ugcType, string? snapshotUrl, string? ugcId);

/// <summary>
/// waydUrl receives the Text of the payload.
/// </summary>
public delegate void AvatarCreatedNewWaydNotificationReceivedDelegate(int avatarId, string? waydUrl);

public delegate void AvatarLeveledUpDelegate(int avatarId, int level);

public delegate void AvatarBecameVipDelegate(int avatarId);

public delegate void CarriableDataDelegate(bool success, string? errorReason, Carriable? carriable, int? avatarId);

public delegate void CarriableAvatarIdDelegate(int avatarId);

public delegate void CarriableMappingInfosDelegate(CarriablesMapping[] carriables);

public delegate void CarriablesOtherUserJoinedDelegate(CarriablesMapping carriable);

public delegate void CarriableEffectExpiredDelegate(int avatarId, bool isConsumable);

public delegate void ItemTriggeredDelegate(bool success, int errorReason);

public delegate void NewItemDelegate(int avatarId, string? graphicsResourceId, string? inventoryItemId);
