namespace Vyx2.Social;

/// <summary>Fills the screen with a greeting whose reward the player takes.</summary>
public sealed class ClaimGreetingEffectEvent(string greetingType) : EventBase
{
    /// <summary>The key of the particle effect.</summary>
    public string GreetingType { get; } = greetingType;
}
