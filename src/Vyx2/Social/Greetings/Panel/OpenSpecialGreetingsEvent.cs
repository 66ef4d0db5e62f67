using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Shows the greetings that the player can send to another.</summary>
public sealed class OpenSpecialGreetingsEvent(Profile autographReceivingProfile, string? greetingType) : EventBase
{
    public Profile AutographReceivingProfile { get; } = autographReceivingProfile;

    /// <summary>The greeting to point out, or null.</summary>
    public string? GreetingType { get; } = greetingType;
}
