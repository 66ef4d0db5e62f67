/*
 * Plain data with freely settable properties; both ids and the filtering result may be null.
 */
namespace Zephra.Social;

/// <summary>Something in a conversation.</summary>
public class MessengerMessage
{
    public string? MessageId { get; set; }

    public DateTimeOffset Timestamp { get; set; }

    public string? ConversationId { get; set; }

    public FilteringInfo? FilteringInfo { get; set; }
}
