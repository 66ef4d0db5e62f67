namespace Vyx2.Social;

/// <summary>Published when an avatar in the room greets another one.</summary>
public sealed class ShowGreetingEffectEvent(int senderSessionId, int receiverSessionId, string? greetingType) : EventBase
{
    public int SenderSessionId { get; } = senderSessionId;

    public int ReceiverSessionId { get; } = receiverSessionId;

    public string? GreetingType { get; } = greetingType;
}
