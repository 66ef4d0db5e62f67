namespace Zephra.Social;

/// <summary>A line that no player has written.</summary>
public sealed class ChatFeedSystemMessage(string message) : IChatFeedMessage
{
    public string Message { get; } = message;
}
