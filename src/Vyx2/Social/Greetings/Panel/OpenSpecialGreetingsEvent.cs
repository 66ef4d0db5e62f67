using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Opens the list of greetings that the player can send to another player.</summary>
public sealed class OpenSpecialGreetingsEvent(Profile autographReceivingProfile, string? greetingType) : EventBase
{
    public Profile AutographReceivingProfile { get; } = autographReceivingProfile;

    /// <summary>The greeting to highlight; null for none.</summary>
    public string? GreetingType { get; } = greetingType;
}
