/*
 * Holds the unread counts that GetUnreadConversationsCountRequest reads from JSON.
 */
namespace Zephra.Social;

public sealed record UnreadConversationsNumbers(int UnreadMessages, int UnreadConversations);
