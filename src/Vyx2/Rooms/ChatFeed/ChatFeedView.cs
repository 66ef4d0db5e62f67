using Vyx2.UI;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>What was said in the room.</summary>
public sealed class ChatFeedView : ZephraChatFeedView, IReinitializableUI
{
    private ObjectPool<ChatFeedMessageRenderer>? userMessageRendererPool;

    [Authored]
    private ChatFeedMessageRenderer MessageViewTemplate { get; set; } = null!;

    protected override string PlaceholderLocalizeKeyChatEnabled => "VYX2_CHATFEED_TEXTBAR";

    protected override string PlaceholderLocalizeKeyChatDisabled => "VYX2_CHAT_DISABLED";

    /// <summary>Begins anew in another room.</summary>
    public void Reinitialize()
    {
        // It begins anew by itself when it starts.
        if (userMessageRendererPool is null)
            return;

        SetChatHistoryVisible(false);
        Clear();
        CheckPermissionAndUpdateChatAccessibility();
    }

    protected override void Initialize()
    {
        userMessageRendererPool = new ObjectPool<ChatFeedMessageRenderer>(MessageViewTemplate, ScrollView.Content, 8, 16);
        base.Initialize();
        Reinitialize();
    }

    protected override IDynamicScrollViewElement GetScrollViewElementByMessage(IChatFeedMessage message) =>
        new ChatFeedMessageScrollViewElement((ChatFeedUserMessage)message, userMessageRendererPool!);

    /// <summary>Who may not write can still read.</summary>
    protected override void HandleChatGuestBlockerButtonClicked() => SetChatHistoryVisible(true);
}
