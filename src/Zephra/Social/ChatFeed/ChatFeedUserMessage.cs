using Zephra.Net;

namespace Zephra.Social;

/// <summary>A chat line from a player.</summary>
public class ChatFeedUserMessage(string message, Profile? profile, FilteringInfo? filteringInfo = null) : IChatFeedMessage
{
    public string Message { get; } = message;

    /// <summary>The speaker's profile; null if it could not be loaded.</summary>
    public Profile? Profile { get; } = profile;

    public FilteringInfo? FilteringInfo { get; } = filteringInfo;
}
