namespace Vyx2.Social;

/// <summary>One avatar of the room greets another.</summary>
public sealed class ShowGreetingEffectEvent(int senderSessionId, int receiverSessionId, string? greetingType) : EventBase
{
    public int SenderSessionId { get; } = senderSessionId;

    public int ReceiverSessionId { get; } = receiverSessionId;

    public string? GreetingType { get; } = greetingType;
}
