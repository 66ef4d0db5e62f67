using Zephra.Net;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>The messages of an opened chat, in order and without duplicates, with the list that shows them.</summary>
internal sealed class ChatHistory(ItemList list, CancellationToken ct)
{
    private const int ItemPerPage = 50;

    private readonly List<MessengerMessage> messages = [];
    private string? conversationId;
    private ServiceResponseCursor? cursor;
    private bool isFetching;

    /// <summary>Number of times that the newest page was loaded. Answers to requests from before the latest load are ignored.</summary>
    private int load;

    /// <summary>Whether the history is on the screen. Until then, new messages are stored but not shown.</summary>
    public bool IsShown { get; private set; }

    /// <summary>Whether the server has stored this text.</summary>
    public bool Has(UnsentText text) => messages.Exists(message => !message.IsPending && message.SendingId == text.SendingId);

    /// <summary>Shows the newest page, followed by the messages that were received or written while it was loading.</summary>
    /// <param name="id">The conversation's id; null if the server has not created it yet.</param>
    /// <returns>False if the server failed.</returns>
    public async Task<bool> LoadNewest(string? id)
    {
        var number = ++load;
        if (IsShown)
            messages.RemoveAll(message => !message.IsPending);
        conversationId = id;
        cursor = null;
        IsShown = false;

        var page = MessengerCache.TryGetConversation(id)?.Value;
        if (id is not null && page is null && (page = await Fetch(null, number)) is null)
            return number != load;

        List<MessengerMessage> loaded = [.. page?.Messages ?? []];
        messages.RemoveAll(message => loaded.Exists(message.IsSameAs));
        foreach (var meanwhile in messages.Where(message => !message.IsPending))
            MessengerCache.UpdateCache(id, meanwhile);
        messages.InsertRange(0, loaded);
        (cursor, IsShown) = (page?.Cursor, true);
        await ShowAll();
        return true;
    }

    public async Task LoadOlder()
    {
        if (isFetching || cursor is not { HasNextPage: true })
            return;

        isFetching = true;
        try
        {
            if (await Fetch(cursor.Id, load) is not { } page)
                return;

            cursor = page.Cursor;
            var older = page.Messages.FindAll(message => !messages.Exists(message.IsSameAs));
            messages.InsertRange(0, older);

            // The list inserts each message before the previous one, so the newest must come first.
            await list.AddItemModels(Enumerable.Reverse(older), append: false);
        }
        finally
        {
            isFetching = false;
        }
    }

    public async Task Add(MessengerMessage message)
    {
        if (messages.Exists(message.IsSameAs))
            return;

        messages.Add(message);
        if (!IsShown)
            return;

        await list.AddItemModel(message);
        ScrollToNewest();
    }

    /// <summary>
    /// Replaces a message by the one that the server has stored. If the chat was reopened since it was written, it is added at the end.
    /// </summary>
    public Task Replace(MessengerMessage pending, MessengerMessage stored)
    {
        if (messages.Exists(stored.IsSameAs))
            return Remove(pending);

        var index = messages.IndexOf(pending);
        if (index < 0)
            return Add(stored);

        // If the server has changed the text, the row may need another height or type, so the whole list is rebuilt.
        messages[index] = stored;
        return pending.GetMessageContent() == stored.GetMessageContent() && list.ReplaceModel(pending, stored) ? Task.CompletedTask : ShowAll();
    }

    public Task Remove(MessengerMessage message) => messages.Remove(message) ? ShowAll() : Task.CompletedTask;

    private async Task<MessagePage?> Fetch(string? before, int number)
    {
        var answer = await Services.MessengerService.GetMessages(conversationId, ItemPerPage, before).TrySend(ct);
        if (answer?.Value is not { } page)
            return null;

        var unknown = new List<string>();
        page.Messages.ForEach(message => message.CachePendingToLoadProfiles(unknown));
        if (unknown.Count > 0)
            await ProfileManager.Instance.GetProfilesFromCacheOrService(unknown, ct);
        if (number != load)
            return null;

        MessengerCache.AddNewConversations(conversationId!, answer);
        return page;
    }

    private async Task ShowAll()
    {
        if (!IsShown)
            return;

        await list.SetItemModels(messages.AsEnumerable(), rebuild: true);
        ScrollToNewest();
    }

    private void ScrollToNewest()
    {
        ct.ThrowIfCancellationRequested();
        list.ScrollToEndPosition();
    }
}
