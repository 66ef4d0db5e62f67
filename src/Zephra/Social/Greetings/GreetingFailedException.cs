/*
 * Takes the reason and the waiting time from GreetingService to SendGreetingCommand, which chooses
 * the player's message by them.
 */
namespace Zephra.Social;

/// <summary>The server has refused a greeting.</summary>
public sealed class GreetingFailedException(string? reason, int nextGreetingSecondsRemaining) : Exception($"The greeting was refused: {reason}")
{
    public string? Reason { get; } = reason;

    public int NextGreetingSecondsRemaining { get; } = nextGreetingSecondsRemaining;
}
