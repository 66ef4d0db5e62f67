namespace Vyx2.Social;

/// <summary>Tells a player who has to wait how often members can greet.</summary>
public sealed class OpenGreetingUpsellEvent(string greetingType, Transform? parent) : EventBase
{
    public string GreetingType { get; } = greetingType;

    /// <summary>The bubble opens in its middle.</summary>
    public Transform? Parent { get; } = parent;
}
