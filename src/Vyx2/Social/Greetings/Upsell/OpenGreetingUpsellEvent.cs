namespace Vyx2.Social;

/// <summary>Opens a hint for a player who must wait before his next greeting. It says how often members can send greetings.</summary>
public sealed class OpenGreetingUpsellEvent(string greetingType, Transform? parent) : EventBase
{
    public string GreetingType { get; } = greetingType;

    /// <summary>The object in whose centre the hint opens.</summary>
    public Transform? Parent { get; } = parent;
}
