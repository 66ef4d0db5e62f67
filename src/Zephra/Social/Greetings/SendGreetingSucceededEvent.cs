/*
 * Announces that a greeting was sent; SendGreetingCommand publishes it, and
 * SendGreetingSucceededEventHandler handles it.
 */
namespace Zephra.Social;

public sealed class SendGreetingSucceededEvent(string receiverId, string greetingType) : EventBase
{
    public string ReceiverId { get; } = receiverId;

    public string GreetingType { get; } = greetingType;
}
