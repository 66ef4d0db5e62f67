/*
 * Keeps the list of conversations in step with the server, page by page, and with messages that
 * arrive while it is open. Opening calls Reload, which empties everything and fetches the first
 * page; scrolling near the end fetches the next. Fetch and AddNewMessage take the same lock, and
 * both add conversations through Show, which leaves out those already listed. The button for a new
 * message follows the player's standing and whether he has friends.
 */
using Zephra.Account;
using Zephra.Net;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>The panel with the list of conversations; the latest one is at the top.</summary>
public sealed class MessengerConversationsPanel : MessengerPanel
{
    private const int ITEM_PER_PAGE = 50;
    private const int REMAINING_MODELS_BEFORE_FETCHING = 5;

    private const string Conversations = "c55e6971-457a-412d-8904-308d939411a4";
    private const string CloseButton = "208c7bf1-fe3c-4a20-aa16-bb5b834b90a3";
    private const string ContactsButton = "44798ce4-98ab-4e1b-9c71-01109cfb11ce";
    private const string ConversationsList = "d80e9564-abae-496d-ae69-76f38bf58771";

    /// <summary>
    /// Owns the conversations and disposes of them. They stay in the order in which they were
    /// loaded; only the displayed list is rearranged.
    /// </summary>
    private readonly List<MessengerConversation> conversations = [];

    /// <summary>Makes sure that new pages and new messages change the list one after the other.</summary>
    private readonly SimpleLock changing = new();
    private readonly ItemList list;
    private readonly MessengerHint nothing;
    private readonly ButtonUI contacts;

    /// <summary>
    /// Lets OnScroll see whether a page is still on its way.
    /// </summary>
    private Task fetching = Task.CompletedTask;
    /// <summary>
    /// The last page that was shown, counted from 1; 0 means none yet.
    /// </summary>
    private int currentPage;
    private bool isComplete;

    public MessengerConversationsPanel(Messenger messenger)
        : base(messenger, Conversations)
    {
        Messenger.Part<ButtonUI>(CloseButton).Clicked += CloseMessenger;
        contacts = Messenger.Part<ButtonUI>(ContactsButton);
        contacts.Clicked += () => ChooseFriend().Detach("A new message could not be begun");
        Messenger.Listen<StandingEvent>(_ => NameButton());
        NameButton();
        nothing = new MessengerHint(Messenger, "messenger-no-conversations", "messenger-no-conversations-words");
        list = Messenger.Part<ItemListUI>(ConversationsList).GetItemList()!;
        list.OnScrollEvent += OnScroll;
    }

    /// <summary>Whether there is anybody to choose for a new message.</summary>
    private static bool HasFriends => Managers.RelationshipManager.GetProfileCount(RelationshipState.Approved) > 0;

    public override void Reload()
    {
        NameButton();
        BeginAnew();
        // Has to happen before the new fetch, because Show would take the old conversations for
        // listed ones and leave them out of the emptied list.
        ForgetConversations();
        list.Clear();
        currentPage = 0;
        isComplete = false;
        nothing.Show(null);
        Fetch();
    }

    /// <summary>Moves the message's conversation to the top. Does nothing while the panel is closed, because it reloads when it opens.</summary>
    public async Task AddNewMessage(MessengerMessage message)
    {
        if (!IsOpen)
            return;

        // Taken before the wait for the lock, so that the work stays bound to the token under
        // which the message came, even if Reload begins anew meanwhile.
        var ct = Token;
        using var held = await changing.Hold(ct);
        if (Listed(message.ConversationId) is { } listed)
        {
            // A page fetched while this message waited for the lock may already contain it. If the
            // server then says 1 unread, counting again would make it 2.
            if (!message.IsSameAs(listed.LastMessage))
            {
                listed.NumberOfUnreadMessages++;
                listed.UpdateWithMessage(message);
            }

            list.MoveModel(listed, 0);
        }
        else if (message is MessengerUserMessageV2)
        {
            // The number of unread messages is taken as the server sends it and not raised here.
            await AddAtTop(message.ConversationId, ct);
        }
    }

    protected override void OnOpen(bool withTransition) => Reload();

    protected override void OnDestroy() => ForgetConversations();

    private MessengerConversation? Listed(string? id) => conversations.Find(conversation => conversation.Id == id);

    private void ForgetConversations()
    {
        conversations.ForEach(conversation => conversation.Dispose());
        conversations.Clear();
    }

    private void OnScroll(ItemList currentItemList, float restrictedDeltaMovement, float intentDeltaMovement)
    {
        // A failed fetch counts as completed too and leaves currentPage as it was, so the next
        // scroll asks for the same page again.
        if (fetching.IsCompleted && !isComplete && list.ModelsToDisplayLeftEndOfList() < REMAINING_MODELS_BEFORE_FETCHING)
            Fetch();
    }

    /// <summary>Who can't write yet, or has no friends, finds here what he has to do first. If his parents have said no, there is nothing to do.</summary>
    private void NameButton()
    {
        // Null if the player has nothing to settle before he may write. Otherwise it is the label
        // that names the step, and it goes before the labels for friends.
        var wayOut = AccountGate.ButtonFor(Wish.Chat);
        contacts.Visible = AccountGate.StandingFor(Wish.Chat) != Standing.Refused;
        contacts.SetLocalizeKey(wayOut ?? (HasFriends ? "ZEP_MESSENGER_NEW_MESSAGE" : "VYX2_SELECTOR_FIND"));
        Messenger.Part("messenger-pencil").Visible = wayOut is null && HasFriends;
    }

    private async Task ChooseFriend()
    {
        // Checks in the same order as NameButton, so that a click does what the label says. Change
        // both together.
        if (AccountGate.ButtonFor(Wish.Chat) is not null)
            AccountGate.TakeWayOut(Wish.Chat);
        else if (!await Messenger.MayEnter(Token))
            return;
        else if (HasFriends)
            Messenger.ToNewMessage(withTransition: true);
        else
            FindFriends();
    }

    private void FindFriends()
    {
        Messenger.Close();
        EventBus.Instance.Publish(new FriendsBrowserOpenEvent(FriendsBrowserOpenEventPayload.Search));
    }

    private void Fetch() => (fetching = Fetch(Token)).Detach("The conversations could not be listed");

    /// <summary>
    /// Only an empty page ends the list: with 70 conversations, page 1 brings 50, page 2 brings 20
    /// and page 3 none. The page is counted after Show, so a failure does not skip it.
    /// </summary>
    private async Task Fetch(CancellationToken ct)
    {
        using var held = await changing.Hold(ct);
        var page = await Retry.UntilAnswered(() => Services.MessengerService.GetConversations(currentPage + 1, ITEM_PER_PAGE).TrySend(ct), ct);
        await Show(page, ct);
        (currentPage, isComplete) = (currentPage + 1, page.Count == 0);
    }

    /// <summary>
    /// Call it only while holding the lock, as AddNewMessage does.
    /// </summary>
    private async Task AddAtTop(string? conversationId, CancellationToken ct)
    {
        if ((await Services.MessengerService.GetConversationByIdRequest(conversationId).TrySend(ct))?.Conversation is not { } found)
        {
            Report.Error($"There is no conversation {conversationId} for a new message");
            return;
        }

        await Show([found], ct);
        // Show has appended it at the end.
        list.MoveModel(found, 0);
    }

    /// <summary>Adds conversations that are not listed yet. A page can repeat some, because each new message moves the others down.</summary>
    private async Task Show(List<MessengerConversation> loaded, CancellationToken ct)
    {
        try
        {
            await ProfileManager.Instance.GetProfilesFromCacheOrService(loaded.SelectMany(conversation => conversation.OtherMembers).Distinct(), ct);
            // Compared only after the wait for the profiles, so against the list as it is now.
            var added = loaded.FindAll(conversation => Listed(conversation.Id) is null);
            conversations.AddRange(added);
            nothing.Show(conversations.Count == 0 ? await Managers.RelationshipManager.GetKnownProfilesWithState(RelationshipState.Approved, -1, -1, ct) : null);
            await list.AddItemModels(added, append: true);
            // If Reload has set currentPage back to 0 during the waits, this keeps the old fetch
            // from counting its page.
            ct.ThrowIfCancellationRequested();
        }
        finally
        {
            // Nobody else owns what the list did not take. If 2 of 50 were listed already, those 2
            // are disposed of; if loading the profiles failed, all 50 are.
            foreach (var unused in loaded.Except(conversations))
                unused.Dispose();
        }
    }
}
