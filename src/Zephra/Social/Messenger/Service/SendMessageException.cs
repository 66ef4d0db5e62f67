namespace Zephra.Social;

public sealed class SendMessageException(MessengerMessage messageSent, SendMessageResponseError? errorData) : ServiceException("A message was not sent.")
{
    public MessengerMessage MessageSent { get; } = messageSent;

    /// <summary>Null where the server gave no reason.</summary>
    public SendMessageResponseError? ErrorData { get; } = errorData;
}
