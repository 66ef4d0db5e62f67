using Zephra.Net;

namespace Zephra.Social;

/// <summary>Caches the messages of opened chats: without gaps or duplicates, from the oldest one fetched to the newest.</summary>
public static class MessengerCache
{
    private static readonly StaticState<Dictionary<string, MessagePage>> MessengerMessages = new(() => []);

    /// <summary>Gives the cached messages, or null. The list belongs to the cache: copy it before changing it.</summary>
    public static ServiceListingResponse<MessagePage>? TryGetConversation(string? conversationID) =>
        MessengerMessages.Value.GetValueOrDefault(conversationID ?? "") is { } known ? new(known, known.Cursor.HasNextPage) : null;

    /// <summary>Adds a new message. Does nothing if the conversation was never opened.</summary>
    public static void UpdateCache(string? conversationID, MessengerMessage message)
    {
        if (TryGetConversation(conversationID)?.Value?.Messages is { } known && !known.Exists(message.IsSameAs))
            known.Add(message);
    }

    /// <summary>Adds a page of older messages before the cached ones.</summary>
    public static void AddNewConversations(string conversationID, ServiceListingResponse<MessagePage> messageResponse)
    {
        if (messageResponse.Value is not { } page)
            return;

        var known = TryGetConversation(conversationID)?.Value?.Messages ?? [];
        MessengerMessages.Value[conversationID] = page with { Messages = [.. page.Messages.Where(message => !known.Exists(message.IsSameAs)), .. known] };
    }

    public static void Reset() => MessengerMessages.Value.Clear();
}
