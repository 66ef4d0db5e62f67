namespace Zephra.Social;

/// <summary>An attempt to send a greeting has ended, successfully or not.</summary>
public sealed class GreetingClaimFinishEvent(string greetingType) : EventBase
{
    public string GreetingType { get; } = greetingType;
}
