namespace Zephra.Social;

/// <summary>The attempt to send a greeting is over, however it ended.</summary>
public sealed class GreetingClaimFinishEvent(string greetingType) : EventBase
{
    public string GreetingType { get; } = greetingType;
}
