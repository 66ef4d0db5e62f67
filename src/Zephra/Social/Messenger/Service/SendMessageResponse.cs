/*
 * Carries the message as the server returned it after sending.
 */
namespace Zephra.Social;

public sealed record SendMessageResponse(bool Success, MessengerMessage? ProcessedMessage);
