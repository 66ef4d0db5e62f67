using System.Numerics;
using Vyx2.Hud;
using Vyx2.MiniGames;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>The chat of the main screen: the input field and the history of the room's messages.</summary>
public sealed class ChatFeedView : ZephraChatFeedView, IReinitializableUI
{
    private ObjectPool<ChatFeedMessageRenderer>? userMessageRendererPool;

    /// <summary>The room in which the lines were said, or the id of the home: a furnished home is entered anew, as another room.</summary>
    private object? placeOfLines;

    /// <summary>The text that the player has typed but not sent.</summary>
    [NotAuthored]
    public string BegunLine
    {
        get => SendMessageScript.InputField!.Text;
        set => SendMessageScript.InputField!.Text = value;
    }

    protected override string PlaceholderLocalizeKeyChatEnabled => "VYX2_CHATFEED_TEXTBAR";

    [Authored]
    private ChatFeedMessageRenderer MessageViewTemplate { get; set; } = null!;

    [Authored]
    private SendChatMessage SendMessageScript { get; set; } = null!;

    /// <summary>Stands in the history until somebody has said something.</summary>
    [Authored]
    private TemplateLocalize Quiet { get; set; } = null!;

    [Authored]
    private PlaceByScreenShape Bar { get; set; } = null!;

    /// <summary>
    /// Position of the chat bar in a portrait window. Game stages use another one, because they have no buttons in the lower corners and need the
    /// space above the bar.
    /// </summary>
    [Authored]
    private Vector2 PlaceInRooms { get; set; }

    [Authored]
    private Vector2 PlaceOnStages { get; set; }

    [Authored]
    private int MinigameChatFeedTextLimit { get; set; } = ChatUI.MINIGAME_CHAT_FEED_TEXT_LIMIT;

    [Authored]
    private int DefaultChatFeedTextLimit { get; set; } = ChatUI.DEFAULT_CHAT_FEED_TEXT_LIMIT;

    [Authored]
    private int ObjectPoolDefaultCapacity { get; set; } = 8;

    [Authored]
    private int ObjectPoolMaxSize { get; set; } = 16;

    /// <summary>
    /// Explains which of the player's words were filtered out for the others. If the history is open, the message there shows it instead.
    /// </summary>
    public void Explain(FilteringInfo filtered, Profile player)
    {
        if (IsChatHistoryVisible())
            return;

        App.Scenes.Find<FilteredWordsTooltipView>()?.Close();
        EventBus.Instance.Publish(new FilteredWordsTooltipOpenEvent(Direction.Right, SendMessageScript.InputField!.RectTransform, filtered, player));
    }

    /// <summary>
    /// Prepares the chat for the current room. The history is kept if the player comes back to the same room, for example from the wardrobe.
    /// </summary>
    public void Reinitialize()
    {
        // Before the view is initialised there is nothing to reset. Initialising calls this method again.
        if (userMessageRendererPool is null)
            return;

        SetChatHistoryVisible(false);
        var place = CurrentMultiplayerChatRoom.Value is { } room ? LastChatRoomRequest.Value?.UgcInfo?.Id ?? (object)room : null;
        if (place?.Equals(placeOfLines) != true)
            Clear();
        placeOfLines = place;
        CheckPermissionAndUpdateChatAccessibility();
    }

    public override void CheckPermissionAndUpdateChatAccessibility()
    {
        base.CheckPermissionAndUpdateChatAccessibility();
        Quiet.Key = AccountGate.IsOpen(Wish.Chat) ? "VYX2_CHATFEED_EMPTY" : "VYX2_CHATFEED_QUIET";
    }

    protected override void Initialize()
    {
        userMessageRendererPool = new ObjectPool<ChatFeedMessageRenderer>(MessageViewTemplate, ScrollView.Content, ObjectPoolDefaultCapacity, ObjectPoolMaxSize);
        EventBus.Instance.BindToEvent<ToggleChatInputEvent>(OnToggleChatInput);
        EventBus.Instance.BindToEvent<ChatroomShopManagerEvent>(OnShopEvent);
        App.Scenes.Loaded += OnSceneLoaded;
        (SendMessageScript.InputTextLimit, SendMessageScript.QuillfenFeatureName) = (DefaultChatFeedTextLimit, ChatHosting.FeatureName);
        SendMessageScript.Setup();
        base.Initialize();
        Reinitialize();
    }

    protected override void OnDeinitialize()
    {
        base.OnDeinitialize();
        if (userMessageRendererPool is null)
            return;

        // The messages listen to profiles, which live longer than this view.
        Clear();
        EventBus.Instance.UnbindFromEvent<ToggleChatInputEvent>(OnToggleChatInput);
        EventBus.Instance.UnbindFromEvent<ChatroomShopManagerEvent>(OnShopEvent);
        App.Scenes.Loaded -= OnSceneLoaded;
    }

    protected override IDynamicScrollViewElement GetScrollViewElementByMessage(IChatFeedMessage message) =>
        new ChatFeedMessageScrollViewElement(message as ChatFeedUserMessage ?? new ChatFeedUserMessage(message.Message, null), userMessageRendererPool!);

    protected override void HandleChatGuestBlockerButtonClicked() => ChatHosting.OfferWayOut();

    protected override void OnUserToggledChatHistoryVisibility()
    {
        base.OnUserToggledChatHistoryVisibility();
        if (IsChatHistoryVisible())
            EventBus.Instance.Publish(new ChatroomShopManagerEvent(ChatroomShopManagerEventType.CloseCurrentShop));
        ChatHosting.ReportHistory(IsChatHistoryVisible(), Lifetime);
    }

    private void OnToggleChatInput(ToggleChatInputEvent e) => SetChatVisible(e.Enable);

    /// <summary>Closes the history when a shop opens. Together they would hide the player's avatar.</summary>
    private void OnShopEvent(ChatroomShopManagerEvent e)
    {
        if (e.Type != ChatroomShopManagerEventType.CloseCurrentShop && IsChatHistoryVisible())
            OnUserToggledChatHistoryVisibility();
    }

    private void OnSceneLoaded(Scene scene)
    {
        var isStage = MiniGameHelper.IsMiniGameScene(scene.Name);
        SendMessageScript.Restart(isStage ? MinigameChatFeedTextLimit : DefaultChatFeedTextLimit);
        Bar.HighPosition = isStage ? PlaceOnStages : PlaceInRooms;
    }
}
