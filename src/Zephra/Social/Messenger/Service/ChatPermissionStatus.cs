/*
 * Lists the answers to whether the signed-in player may write to someone: one for permission, the
 * others for reasons against it. GetConversationPermissionsRequest passes the server's reason on
 * unchecked, so other strings can occur too.
 */
namespace Zephra.Social;

public static class ChatPermissionStatus
{
    public const string ALLOWED = "allowed";
    public const string SENDER_NOT_ALLOWED_CHAT = "senderNotAllowedChat";
    public const string SENDER_MUTED = "senderMuted";
    public const string RECEIVER_NOT_ALLOWED_CHAT = "receiverNotAllowedChat";

    /// <summary>The receiver is a character of the game, who never reads messages.</summary>
    public const string RECEIVER_READS_NOTHING = "receiverReadsNothing";

    public const string RECEIVER_HAS_LEFT = "receiverHasLeft";
    public const string RECEIVER_IS_MODERATOR = "receiverIsModerator";
    public const string RECEIVER_MUTED = "receiverMuted";
}
