using Zephra.Net;

namespace Zephra.Social;

/// <summary>What a player has said.</summary>
public class ChatFeedUserMessage(string message, Profile? profile, FilteringInfo? filteringInfo = null) : IChatFeedMessage
{
    public string Message { get; } = message;

    /// <summary>Null for a speaker who could not be found out.</summary>
    public Profile? Profile { get; } = profile;

    public FilteringInfo? FilteringInfo { get; } = filteringInfo;
}
