/*
 * Names the codes that tell the messages of a room apart. Message classes and handlers pass these
 * strings to their base classes, and a handler gets a message only under the code it was given.
 * The strings travel over the network, so a value can change only together with the server.
 */
using Zephra.Net;

namespace Vyx2.Rooms;

/// <summary>Message codes of chat rooms. If a name has no direction (C2S or S2C), the server answers or relays with the same code.</summary>
public sealed class VYXMultiplayerMessageType : MultiplayerMessageType
{
    public const string C2S_INTERACT_WITH_ITEM = "5001";
    public const string C2S_CANCEL_ITEM_INTERACTION = "5002";
    public const string S2C_ALL_ITEM_INTERACTIONS = "6000";
    public const string S2C_USER_INTERACTS_WITH_ITEM = "6001";
    public const string S2C_USER_CANCELED_ITEM_INTERACTION = "6002";
    public const string S2C_ALL_AVATARS = "7000";
    /// <summary>
    /// Codes for avatar news are the matching client code plus 100: spawn 7001 gives 7101,
    /// destination 7003 gives 7103, mood 7005 gives 7105 and emote 7006 gives 7106.
    /// </summary>
    public const string S2C_AVATAR_SPAWNED = "7101";
    public const string S2C_DESTINATION_UPDATED = "7103";
    public const string S2C_MOOD_RECEIVED = "7105";
    public const string S2C_EMOTE_RECEIVED = "7106";
    public const string C2S_SPAWN_AVATAR = "7001";
    public const string C2S_UPDATE_DESTINATION = "7003";
    /// <summary>
    /// Has no S2C partner, because positions are not relayed to the other players.
    /// </summary>
    public const string C2S_UPDATE_POSITION = "7004";
    public const string C2S_SET_MOOD = "7005";
    public const string C2S_SET_EMOTE = "7006";
    public const string C2S_RESET_STATE = "7007";
    public const string SHARE_CONTENT_SNAPSHOT = "avt:ugcsnap";
    public const string SHARE_WAYD = "avt:wayd";
    public const string LEVEL_UP_MESSAGE = "avt:lvlup";
    public const string BECAME_VIP_MESSAGE = "avt:vip";
    public const string FINISH_INTERACTION_MESSAGE = "rit:finish";
    /// <summary>
    /// Used by both GetAllAvatarsMessage and AllAvatarsHandler, so the list is received under this
    /// code.
    /// </summary>
    public const string GET_ALL_AVATARS = "avt:getall";
    public const string GET_ALL_INTERACTIONS = "rit:getall";
    public const string SHARE_GREETING = "avt:auto";
    public const string GET_CARRIABLES_INFO = "ca:info";
    public const string EQUIP_CARRIABLE = "ca:equip";
    public const string UNEQUIP_CARRIABLE = "ca:unequip";
    public const string INTERACT_WITH_CARRIABLE = "ca:interact";
    public const string CANCEL_CARRIABLE_INTERACTION = "ca:cancel";
    public const string CARRIABLES_INITIAL = "ca:init";
    public const string CARRIABLES_OTHER_USER_JOINED = "ca:other";
    public const string CARRIABLE_EFFECT_EXPIRED = "ca:expired";
    public const string ITEM_TRIGGER = "rit:trig";
    public const string NEW_ITEM = "rit:newitem";
    /// <summary>
    /// Goes only from server to client; the client's reply uses StillHere, a different code.
    /// </summary>
    public const string InactiveWarning = "server:inactivewarn";
    public const string StillHere = "client:active";
    public const string SPAWN_PET = "pet:spawn";
    public const string UPDATE_PET_DESTINATION = "pet:dest";
    public const string UPDATE_PET_POSITION = "pet:pos";
    public const string UPDATE_PET_DIRECTION = "pet:dir";
    public const string PLAY_PET_ANIMATION = "pet:anim";
    public const string GET_PETS = "pet:pets";
    public const string REMOVE_PET = "pet:remove";
}
