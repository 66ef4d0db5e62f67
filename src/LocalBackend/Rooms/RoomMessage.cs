/*
 * Names the messages that clients and rooms exchange. RoomSession compares incoming names with
 * some of these constants, and RoomMessages uses others as keys for its handlers, so a client must
 * use exactly the same strings. A changed value would make messages be ignored without an error,
 * and two equal values would join their handlers under one key.
 */
namespace LocalBackend.Rooms;

internal static class RoomMessage
{
    /// <summary>
    /// An answer has the number of its request plus 1000: Ping 1010 gives Pong 2010. GoAway fits
    /// Leave in the same way, but the room sends it unasked to a player whom it removes.
    /// </summary>
    public const string Join = "1000";
    public const string Joined = "2000";
    public const string Authenticate = "1007";
    public const string Authenticated = "2007";
    public const string Leave = "1009";
    public const string GoAway = "2009";
    public const string Ping = "1010";
    public const string Pong = "2010";
    public const string RenewToken = "1017";
    public const string TokenRenewed = "2017";
    public const string OtherJoined = "20000";
    public const string OtherLeft = "20090";

    public const string Chat = "chatv2:send";
    public const string OwnChatLine = "chatv2:response";
    public const string ChatLine = "2001";
    public const string IdleWarning = "server:inactivewarn";

    /// <summary>
    /// The numbered pairs here differ by 100, as 7001 and 7101 do.
    /// </summary>
    public const string SpawnAvatar = "7001";
    public const string AvatarSpawned = "7101";
    public const string UpdateDestination = "7003";
    public const string DestinationUpdated = "7103";
    public const string UpdatePosition = "7004";
    public const string SetMood = "7005";
    public const string MoodChanged = "7105";
    public const string SetEmote = "7006";
    public const string EmotePlayed = "7106";
    public const string ResetState = "7007";
    public const string AllAvatars = "avt:getall";

    public const string NewCreation = "avt:ugcsnap";
    public const string NewStatus = "avt:wayd";
    public const string LevelUp = "avt:lvlup";
    public const string BecameVip = "avt:vip";
    public const string Greeting = "avt:auto";

    public const string UseProp = "5001";
    public const string PropUsed = "6001";
    public const string CancelPropUse = "5002";
    public const string PropUseCancelled = "6002";
    public const string FinishPropUse = "rit:finish";
    public const string AllInteractions = "rit:getall";
    public const string TriggerItem = "rit:trig";
    public const string NewItem = "rit:newitem";

    public const string AllCarriables = "ca:info";
    public const string FirstCarriables = "ca:init";
    public const string NewcomersCarriable = "ca:other";
    public const string Equip = "ca:equip";
    public const string Unequip = "ca:unequip";
    public const string UseCarriable = "ca:interact";
    public const string CancelEffect = "ca:cancel";
    public const string EffectExpired = "ca:expired";

    /// <summary>
    /// RoomMessages treats the destination, position, direction and animation of a pet as
    /// automatic, so a moving pet does not stop its player from becoming idle.
    /// </summary>
    public const string AllPets = "pet:pets";
    public const string SpawnPet = "pet:spawn";
    public const string PetDestination = "pet:dest";
    public const string PetPosition = "pet:pos";
    public const string PetDirection = "pet:dir";
    public const string PetAnimation = "pet:anim";
    public const string RemovePet = "pet:remove";
}
