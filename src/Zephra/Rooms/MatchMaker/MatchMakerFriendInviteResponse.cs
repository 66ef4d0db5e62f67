using Zephra.Net;

namespace Zephra.Rooms;

/// <summary>Whether a friend was asked to come.</summary>
public sealed class MatchMakerFriendInviteResponse : HttpResponseData
{
    /// <summary>The status of an invitation that the rules forbid.</summary>
    public const long FRIEND_NOT_ALLOWED = 422;

    public const string VIP_ONLY = "vipOnly";
    public const string FRIEND_NOT_FOUND = "friendNotFound";
    public const string PRIVATE_ROOM = "privateRoomNotOwned";

    public InviteErrorReason? InviteErrorReason { get; init; }
}
