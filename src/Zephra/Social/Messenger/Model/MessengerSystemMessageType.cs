/*
 * Gives each kind of system message an explicit number, so reordering the members changes no
 * value.
 */
namespace Zephra.Social;

public enum MessengerSystemMessageType
{
    Unknown = -999,
    UserAdded = 0,
    UserLeft = 1,
    UserRenamed = 2,
    Autograph = 100,
    Competition = 101,
    Warning = 102,
    GameInvite = 103,
    Gift = 104,
    Help = 105,
    Hug = 200,
    PerrowXPGift = 300,
    Ugc = 400,
    Sticker = 401,
}
