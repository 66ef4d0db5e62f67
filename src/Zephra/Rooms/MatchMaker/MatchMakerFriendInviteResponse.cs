using Zephra.Net;

namespace Zephra.Rooms;

/// <summary>Says whether a friend was invited.</summary>
public sealed class MatchMakerFriendInviteResponse : HttpResponseData
{
    /// <summary>The HTTP status if the rules forbid the invitation.</summary>
    public const long FRIEND_NOT_ALLOWED = 422;

    public const string VIP_ONLY = "vipOnly";
    public const string FRIEND_NOT_FOUND = "friendNotFound";

    /// <summary>Somebody there and the friend have blocked each other. Neither the player nor the friend may learn who.</summary>
    public const string SHUT_OUT = "shutOut";
    public const string PRIVATE_ROOM = "privateRoomNotOwned";

    public InviteErrorReason? InviteErrorReason { get; init; }
}
