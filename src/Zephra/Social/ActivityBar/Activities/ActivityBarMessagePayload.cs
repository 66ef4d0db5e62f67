namespace Zephra.Social;

/// <summary>A friend has sent the player a message.</summary>
public sealed class ActivityBarMessagePayload(string? profileId, string? message)
    : ActivityBarPayload(ActivityType.CHAT_MESSAGE_RECEIVED, profileId, ActivityIconStyle.MESSAGE_ICON_STYLE)
{
    public string? GetChatMessage() => message;
}
