using Zephra.Net;

namespace Zephra.Social;

/// <summary>The messages of the chats that were opened, from the oldest that was fetched to the newest, each once.</summary>
public static class MessengerCache
{
    private static readonly StaticState<Dictionary<string, MessagePage>> MessengerMessages = new(() => []);

    /// <summary>Gives the cache's own list: copy it before changing it.</summary>
    public static ServiceListingResponse<MessagePage>? TryGetConversation(string? conversationID) =>
        MessengerMessages.Value.GetValueOrDefault(conversationID ?? "") is { } known ? new(known, known.Cursor.HasNextPage) : null;

    /// <summary>Does nothing for a conversation that was never opened.</summary>
    public static void UpdateCache(string? conversationID, MessengerMessage message)
    {
        if (TryGetConversation(conversationID)?.Value?.Messages is { } known && !known.Exists(message.IsSameAs))
            known.Add(message);
    }

    /// <summary>Puts a page in front of what is known.</summary>
    public static void AddNewConversations(string conversationID, ServiceListingResponse<MessagePage> messageResponse)
    {
        if (messageResponse.Value is not { } page)
            return;

        var known = TryGetConversation(conversationID)?.Value?.Messages ?? [];
        MessengerMessages.Value[conversationID] = page with { Messages = [.. page.Messages.Where(message => !known.Exists(message.IsSameAs)), .. known] };
    }

    public static void Reset() => MessengerMessages.Value.Clear();
}
