/*
 * Carries the outcome of CreateConversationRequest; Conversation is null after a failure.
 */
using Zephra.Net;

namespace Zephra.Social;

public sealed record CreateConversationResponse(bool Success, MessengerConversation? Conversation, HttpResponseData ResponseData);
