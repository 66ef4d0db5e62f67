namespace Zephra.Social;

/// <summary>A chat line from the game itself, not from a player.</summary>
public sealed class ChatFeedSystemMessage(string message) : IChatFeedMessage
{
    public string Message { get; } = message;
}
