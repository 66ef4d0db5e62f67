/*
 * Pairs the status of a search with the conversation, which is left null if the search did not
 * succeed.
 */
namespace Zephra.Social;

public sealed record GetConversationResponse(ConversationRequestStatus RequestStatus, MessengerConversation? Conversation = null);
