/*
 * Holds the one open messenger and switches it between the list of conversations, a chat, its
 * settings and the choice of a friend. The static Open methods lead to InvokeMessenger, which
 * moves the open messenger to the wanted layer or opens a new one, and picks the panel when Loaded
 * is raised. SetupComponents builds the panels, and SwapPanel closes the active one before it
 * opens the next. New messages come in through AppendMessage and go to both the list and the chat,
 * each of which decides whether they concern it.
 */
using Zephra.Account;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>The screen with the player's private conversations. It shows one panel at a time, and only one messenger can be open.</summary>
public sealed class Messenger : UILoadable
{
    private const string BackLayer = nameof(UIConfig.FixedLayers.Back);

    /// <summary>
    /// InvokeMessenger sets it without waiting for Loaded, so a messenger found here may not have
    /// its panels yet.
    /// </summary>
    private static readonly StaticState<Messenger?> Current = new(() => null);

    private MessengerChatSettingsPanel? chatSettingsPanel;
    private MessengerConversationsPanel? conversationsPanel;
    private MessengerNewMessagePanel? newMessagePanel;
    private MessengerPanel? activePanel;

    /// <summary>The open messenger, or null.</summary>
    public static Messenger? Instance => Current.Value.OrNull();

    internal MessengerChatPanel? ChatPanel { get; private set; }

    public static void Open() => InvokeMessenger(BackLayer, messenger => messenger.ToConversations(withTransition: false));

    public static void Open(Profile profile, string uiLayer) => InvokeMessenger(uiLayer, messenger => messenger.ChatWith(profile, withTransition: false));

    public static void Open(MessengerConversation conversation) => OpenWithPartner(conversation).Detach("A conversation could not be opened");

    /// <summary>
    /// Whether a click leads to a conversation. Whoever is muted can read there, also how long it lasts; whoever else may not write is shown the way out.
    /// </summary>
    public static async Task<bool> MayEnter(CancellationToken ct) => AccountGate.StandingFor(Wish.Chat) == Standing.Muted || await AccountGate.Pass(Wish.Chat, ct);

    /// <summary>
    /// Without an open messenger the message is dropped. The list loads from the server when it
    /// opens, and a chat does so in With, so neither needs it kept.
    /// </summary>
    public static void AppendMessage(MessengerMessage? message)
    {
        if (message is not null)
            Instance?.AddNewMessage(message);
    }

    public static bool IsOpenWith(Profile? profile) => IsOpenWith(profile?.Id);

    /// <summary>
    /// False for a null id. After true, Instance and its ChatPanel are not null, which
    /// MessengerChatPanel.OpenWith relies on.
    /// </summary>
    public static bool IsOpenWith(string? profileId) => Instance?.ChatPanel is { IsOpen: true } chat && chat.IsProfileParticipating(profileId);

    public void ToConversations(bool withTransition) => SwapPanel(conversationsPanel, withTransition);

    public void ToNewMessage(bool withTransition) => SwapPanel(newMessagePanel, withTransition);

    public void ChatWith(MessengerConversation conversation, bool withTransition)
    {
        if (ChatPanel is null || ChatPanel.IsConversation(conversation.Id))
            return;

        // If the chat panel is already active, this does nothing, and With alone replaces one chat
        // by the other.
        SwapPanel(ChatPanel, withTransition);
        ChatPanel.With(conversation).Detach(MessengerChatPanel.OpeningFailed);
    }

    public void ChatSettingsWith(MessengerConversation conversation, bool withTransition)
    {
        // The settings panel only borrows the conversation; the chat panel disposes of it in
        // LeaveChat.
        SwapPanel(chatSettingsPanel, withTransition);
        chatSettingsPanel?.With(conversation);
    }

    public void AddNewMessage(MessengerMessage message)
    {
        conversationsPanel?.AddNewMessage(message).Detach("The list of conversations has missed a message");
        if (message is MessengerUserMessageV2 written)
            ChatPanel?.Receive(written).Detach("A message that came could not be shown");
    }

    /// <summary>Reloads the open panel, for example after a lost connection, because messages may have arrived without a notification.</summary>
    public void Reload() => activePanel?.Reload();

    public override void Close()
    {
        base.Close();
        activePanel?.Close(withTransition: false);
        LeaveInstance();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "messenger_base_ui";
        RegisterDependencies<TextAsset>(
            [
                MessengerUserMessageItemRenderer.Layout, MessengerUgcMessageInstanceItemRenderer.Layout,
                MessengerConversationItemRenderer.Layout, MessengerNewMessageItemRenderer.Layout,
            ],
            checkForPatches: true);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // The constructors of the panels look up their buttons and lists in this screen, so they
        // have to wait until its components are set up.
        ChatPanel = new MessengerChatPanel(this);
        conversationsPanel = new MessengerConversationsPanel(this);
        newMessagePanel = new MessengerNewMessagePanel(this);
        chatSettingsPanel = new MessengerChatSettingsPanel(this);
    }

    protected override void OnDisposed()
    {
        activePanel?.Destroy();
        ChatPanel = null;
        newMessagePanel = null;
        conversationsPanel = null;
        chatSettingsPanel = null;
        activePanel = null;
        // Close may have done this already. The second call then changes nothing, because Current
        // no longer holds this messenger.
        LeaveInstance();
        base.OnDisposed();
    }

    private static void InvokeMessenger(string uiLayer, Action<Messenger> whenLoaded)
    {
        var messenger = Instance is { } open
            ? Managers.UIManager.MoveToLayer(open, uiLayer, int.MaxValue)
            : Current.Value = Managers.UIManager.Open<Messenger>(uiLayer);
        // Before SetupComponents the panel fields are null, and an action that ran then would
        // return without showing anything.
        messenger.Loaded += _ => whenLoaded(messenger);
    }

    /// <summary>
    /// Opens the chat by the partner's profile. The chat panel makes its own conversation from it,
    /// so the one given here is neither shown nor disposed of. Without a profile no messenger
    /// opens.
    /// </summary>
    private static async Task OpenWithPartner(MessengerConversation conversation)
    {
        if (await conversation.GetOtherUserProfile() is { } partner)
            InvokeMessenger(BackLayer, messenger => messenger.ChatWith(partner, withTransition: true));
    }

    private void ChatWith(Profile profile, bool withTransition)
    {
        if (ChatPanel is null || ChatPanel.IsProfileParticipating(profile.Id))
            return;

        SwapPanel(ChatPanel, withTransition);
        ChatPanel.With(profile).Detach(MessengerChatPanel.OpeningFailed);
        EventBus.Instance.Publish(new ActivityBarEvent(
            ActivityBarEventType.CLEAR_SPECIFIC_ACTIVITY, new ActivityBarPayload(ActivityType.CHAT_MESSAGE_RECEIVED, profile.Id, null)));
    }

    /// <summary>
    /// The panel that is already active is left alone, so ToConversations does not reload a list
    /// that is on show.
    /// </summary>
    private void SwapPanel(MessengerPanel? panel, bool withTransition)
    {
        if (panel == activePanel)
            return;

        activePanel?.Close(withTransition: true);
        activePanel = panel;
        panel?.Open(withTransition);
    }

    /// <summary>Clears the current messenger, unless a newer one was opened while this one was closing.</summary>
    private void LeaveInstance()
    {
        if (Current.Value == this)
            Current.Value = null;
    }
}
