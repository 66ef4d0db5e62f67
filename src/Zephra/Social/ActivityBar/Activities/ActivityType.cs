/*
 * Holds the texts by which activities are told apart: payloads return them, and the bar compares
 * them to choose a reaction or to clear an activity.
 */
namespace Zephra.Social;

/// <summary>The types of activities that the bar can show.</summary>
public class ActivityType
{
    public const string ROOM_INVITE_RECEIVED = "InviteToClientRoomReceived";
    public const string FRIEND_REQUEST_RECEIVED = "FriendRequestReceived";
    public const string CHAT_MESSAGE_RECEIVED = "ChatMessageReceived";
    public const string VIP_CELEBRATION_RECEIVED = "VIPCelebrationReceived";
    public const string GREETING_RECEIVED = "GreetingReceived";
    public const string GIFT_RECEIVED = "GiftReceived";
    public const string DEFAULT_TYPE = "DefaultActivity";

    /// <summary>
    /// Keeps outsiders from creating instances, yet lets a subclass inherit the constants.
    /// </summary>
    protected ActivityType()
    {
    }
}
