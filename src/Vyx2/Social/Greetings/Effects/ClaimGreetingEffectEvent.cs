namespace Vyx2.Social;

/// <summary>Plays the full-screen effect of a greeting when the player claims its reward.</summary>
public sealed class ClaimGreetingEffectEvent(string greetingType) : EventBase
{
    /// <summary>The asset key of the particle effect.</summary>
    public string GreetingType { get; } = greetingType;
}
