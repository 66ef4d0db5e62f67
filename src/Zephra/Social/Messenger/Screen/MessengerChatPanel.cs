using System.ComponentModel;
using Zephra.Account;
using Zephra.Net;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>The panel of one conversation: its messages, and the input field or the reason why the player cannot write.</summary>
public sealed partial class MessengerChatPanel : MessengerPanel
{
    internal const string OpeningFailed = "Opening Messenger chat panel failed";

    private const int RemainingModelsBeforeFetching = 5;

    private const string ChatContainer = "28188a48-2673-46c1-87dd-5129155a155f";
    private const string CloseButton = "e9b99e60-46f3-4640-8426-934dc7d3c175";
    private const string BackButton = "23c4e166-5e72-45fa-909d-37b5c751e1bf";
    private const string ReportButton = "dd61b550-3c30-4497-b88f-7413a83f5ff5";
    private const string ChatSettingsButton = "4df9510e-027e-4ed3-b1a2-4278740bdb64";
    private const string Title = "440817e9-2e04-4aad-b2ab-0fec4688f59f";
    private const string Messages = "ef6d5069-b339-4bd7-91c2-32bbf3e30560";

    private readonly PlayerName title;
    private readonly ItemList list;

    /// <summary>The open chat; null while the panel is closed.</summary>
    private Chat? chat;

    public MessengerChatPanel(Messenger messenger)
        : base(messenger, ChatContainer)
    {
        Messenger.Part<ButtonUI>(CloseButton).Clicked += CloseMessenger;
        Messenger.Part<ButtonUI>(BackButton).Clicked += OnBackButton;
        Messenger.Part<ButtonUI>(ReportButton).Clicked += OnReportButtonClicked;
        Messenger.Part<ButtonUI>(ChatSettingsButton).Clicked += OnSettingsButton;
        title = new PlayerName(Messenger.Part<TextUI>(Title), messenger.GetComponentByName<TextUI>("messenger_chat_title_username_vip"));
        input = new ChatInput(messenger, () => OnSendMessage().Detach("A message could not be checked"));
        list = Messenger.Part<ItemListUI>(Messages).GetItemList()!;
        list.OnScrollEvent += OnScroll;
        messenger.Listen<StandingEvent>(_ => FollowPermission());
    }

    private static Profile Player => DataModels.Get<UserSession>().Profile!;

    public bool IsConversation(string? conversationId) => conversationId is not null && chat?.Conversation.Id == conversationId;

    public bool IsProfileParticipating(string? profileId) => profileId is not null && chat?.Conversation.Members?.Contains(profileId) == true;

    public Task With(Profile profile) => With(MessengerConversation.CreateFrom(profile));

    /// <summary>Opens a conversation. If it has no id yet, asks the server whether it exists.</summary>
    public async Task With(MessengerConversation conversation)
    {
        BeginAnew();
        LeaveChat();
        var opened = chat = new Chat(conversation, new ChatHistory(list, Token), Token);
        opened.Partner?.PropertyChanged += OnPartnerChanged;
        list.Clear();
        input.Reset();
        title.Show(opened.Partner);

        await ProfileManager.Instance.GetProfilesFromCacheOrService(conversation.Members ?? [], opened.Token);
        title.Show(opened.Partner);
        if (!await Load(opened))
            return;

        await SetupChatBasedOnPermissions(opened);
        input.OfferTyping();
    }

    public override void Reload()
    {
        if (chat is not null)
            Load(chat).Detach("The open chat could not be brought up to date");
    }

    /// <summary>Shows a received message if it belongs to this chat. If the chat has no id yet, the partner's first message provides it.</summary>
    public async Task Receive(MessengerUserMessageV2 message)
    {
        if (chat is not { } open)
            return;
        if (message.IsPrivate && message.SenderProfileId == open.Partner?.Id)
            open.Conversation.Id ??= message.ConversationId;
        if (!IsConversation(message.ConversationId))
            return;

        await open.History.Add(message);
        await UpdateChatStatus(open);
    }

    protected override void OnClose(bool withTransition) => input.Reset();

    protected override void OnDestroy() => LeaveChat();

    /// <returns>False if the server failed. A conversation that does not exist yet is no failure.</returns>
    private static async Task<bool> LookUp(Chat chat)
    {
        if (chat.Conversation.Id is not null)
            return true;

        var answer = await MessengerConversation.GetConversationAsync(chat.Partner?.Id, chat.Token);
        answer?.Conversation?.Dispose();
        chat.Conversation.Id ??= answer?.Conversation?.Id;
        return chat.Conversation.Id is not null || answer?.RequestStatus == ConversationRequestStatus.NotFound;
    }

    /// <summary>Marks the shown messages as read. This continues even if the player closes the chat.</summary>
    private static async Task UpdateChatStatus(Chat chat)
    {
        if (chat.Conversation.Id is not { } id || !chat.History.IsShown)
            return;

        var session = DataModels.Get<UserSession>().CancellationToken;
        await Retry.UntilAnswered(Services.MessengerService.UpdateConversationStatusRequest(id, numUnread: 0, isMuted: false), session);
        EventBus.Instance.Publish(new MessengerEvent(MessengerEventType.CONVERSATION_STATUS_UPDATED));
    }

    /// <summary>Asks whether the player may write. If that fails he may, because the messenger service checks each message again.</summary>
    private static async Task<string?> GetPermission(Chat opened)
    {
        if (opened.Partner is not { } partner)
            return null;

        try
        {
            return await Services.MessengerService.GetConvesationPermissions(partner).Send(opened.Token);
        }
        catch (ServiceException)
        {
            return ChatPermissionStatus.ALLOWED;
        }
    }

    /// <summary>
    /// Loads the messages. After a failure, returns to the list of conversations, because an empty chat would look as if nothing had been
    /// written.
    /// </summary>
    private async Task<bool> Load(Chat opened)
    {
        var isLoaded = await LookUp(opened) && !opened.Token.IsCancellationRequested && await opened.History.LoadNewest(opened.Conversation.Id);
        opened.Token.ThrowIfCancellationRequested();
        if (isLoaded)
        {
            UpdateChatStatus(opened).Detach("A chat was not marked as read");
            return true;
        }

        EventBus.Instance.Publish(new GenericErrorPopupEvent());
        OnBackButton();
        return false;
    }

    private async Task SetupChatBasedOnPermissions(Chat opened)
    {
        input.Show(await GetPermission(opened) switch
        {
            ChatPermissionStatus.ALLOWED or ChatPermissionStatus.RECEIVER_MUTED => ChatInput.Obstacle.None,
            ChatPermissionStatus.RECEIVER_NOT_ALLOWED_CHAT or ChatPermissionStatus.RECEIVER_READS_NOTHING or ChatPermissionStatus.RECEIVER_HAS_LEFT
                or ChatPermissionStatus.RECEIVER_IS_MODERATOR => ChatInput.Obstacle.Receiver,
            _ => ChatInput.Obstacle.Sender,
        });
        OfferUnsent();
    }

    private void LeaveChat()
    {
        if (chat is null)
            return;

        KeepTyped(chat);
        chat.Partner?.PropertyChanged -= OnPartnerChanged;
        chat.Conversation.Dispose();
        chat = null;
    }

    /// <summary>Checks the permission to write again when the relationship changes, so that a block hides the field at once.</summary>
    private void OnPartnerChanged(object? sender, PropertyChangedEventArgs e)
    {
        if (e.PropertyName == nameof(Profile.RelationshipState))
            FollowPermission();
    }

    private void FollowPermission()
    {
        if (chat is { History.IsShown: true })
            SetupChatBasedOnPermissions(chat).Detach("The chat does not know whether the player may still write");
    }

    private void OnScroll(ItemList currentItemList, float restrictedDeltaMovement, float intentDeltaMovement)
    {
        if (list.ModelsToDisplayLeftStartOfList() < RemainingModelsBeforeFetching)
            chat?.History.LoadOlder().Detach("Older messages could not be shown");
    }

    private void OnBackButton() => Messenger.ToConversations(withTransition: true);

    private void OnSettingsButton()
    {
        if (chat is not null)
            Messenger.ChatSettingsWith(chat.Conversation, withTransition: true);
    }

    private void OnReportButtonClicked()
    {
        if (chat is { Conversation.Members.Count: 2, Partner: { } partner })
            EventBus.Instance.Publish(new ReportProfileEvent(partner));
    }

    /// <summary>The state of one opened chat. Running tasks keep their own object, so that they never affect the chat that is opened next.</summary>
    private sealed record Chat(MessengerConversation Conversation, ChatHistory History, CancellationToken Token)
    {
        public Profile? Partner { get; } = ProfileManager.Instance.GetOrCreateProfile(Conversation.OtherMembers.FirstOrDefault());
    }
}
