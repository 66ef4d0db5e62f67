namespace Zephra.Social;

public sealed record SendMessageResponseError(string? Message, string? ReasonPhrase)
{
    public const string REASON_UNPROCESSABLE_TEXT = "unprocessableText";
    public const string REASON_QUOTA_EXCEEDED_TEXT = "quotaExceeded";
}

public sealed class SendMessageException(MessengerMessage messageSent, SendMessageResponseError? errorData) : ServiceException("A message was not sent.")
{
    public MessengerMessage MessageSent { get; } = messageSent;

    /// <summary>Null where the server gave no reason.</summary>
    public SendMessageResponseError? ErrorData { get; } = errorData;
}
