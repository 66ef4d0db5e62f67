namespace Zephra.Social;

public sealed class SendMessageException(MessengerMessage messageSent, SendMessageResponseError? errorData) : ServiceException("A message was not sent.")
{
    public MessengerMessage MessageSent { get; } = messageSent;

    /// <summary>The server's reason; null if it gave none.</summary>
    public SendMessageResponseError? ErrorData { get; } = errorData;
}
