/*
 * Holds the error that the server sends as JSON when it refuses a message.
 */
namespace Zephra.Social;

public sealed record SendMessageResponseError(string? Message, string? ReasonPhrase)
{
    public const string REASON_UNPROCESSABLE_TEXT = "unprocessableText";
    public const string REASON_QUOTA_EXCEEDED_TEXT = "quotaExceeded";
}
