namespace Zephra.Social;

/// <summary>A line of a chat.</summary>
public interface IChatFeedMessage
{
    string Message { get; }
}
