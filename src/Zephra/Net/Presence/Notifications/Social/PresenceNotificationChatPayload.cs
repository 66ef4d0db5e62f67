/*
 * Carries a chat message's author and kind of conversation.
 */
namespace Zephra.Net;

public sealed class PresenceNotificationChatPayload : PresenceNotificationBasePayload
{
    public string? Author { get; set; }

    public string? ConversationType { get; set; }

    /// <summary>
    /// Case-sensitive: "onetoone" or null gives false.
    /// </summary>
    public bool IsOneToOne => ConversationType == "OneToOne";
}
