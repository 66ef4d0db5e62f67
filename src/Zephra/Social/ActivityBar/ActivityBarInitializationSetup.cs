/*
 * Registers with Presence, for four activity types, the card class and the icon style that belong
 * together. Each style should match the one that the type's payload returns.
 */
using Zephra.Net;

namespace Zephra.Social;

public static class ActivityBarInitializationSetup
{
    public static void Initialize()
    {
        Presence.RegisterActivityBar(ActivityType.FRIEND_REQUEST_RECEIVED, typeof(ActivityCardFriendRequest), ActivityIconStyle.FRIEND_REQUEST_ICON_STYLE);
        Presence.RegisterActivityBar(ActivityType.CHAT_MESSAGE_RECEIVED, typeof(ActivityCardMessage), ActivityIconStyle.MESSAGE_ICON_STYLE);
        Presence.RegisterActivityBar(ActivityType.VIP_CELEBRATION_RECEIVED, typeof(ActivityCardVIP), ActivityIconStyle.VIP_ICON_STYLE);
        // Greetings, gifts and the default type get no card here.
        Presence.RegisterActivityBar(ActivityType.ROOM_INVITE_RECEIVED, typeof(ActivityCardInvite), ActivityIconStyle.ROOM_INVITE_ICON_STYLE);
    }
}
