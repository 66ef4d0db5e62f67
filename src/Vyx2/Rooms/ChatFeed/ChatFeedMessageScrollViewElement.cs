using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>
/// One message of the chat history, which exists even while it is scrolled out of view. Changes when its sender is blocked or unblocked.
/// </summary>
internal sealed class ChatFeedMessageScrollViewElement : BaseDynamicScrollViewElement<ChatFeedMessageRenderer>
{
    private readonly ChatFeedUserMessage message;
    private bool wasProfileBlocked;

    public ChatFeedMessageScrollViewElement(ChatFeedUserMessage message, ObjectPool<ChatFeedMessageRenderer> pool)
        : base(pool)
    {
        this.message = message;
        wasProfileBlocked = ChatFeedMessageRenderer.IsProfileBlockedByLocalUser(message.Profile);
        message.Profile?.OnProfileUpdated += OnProfileUpdated;
    }

    public override void Dispose()
    {
        base.Dispose();
        message.Profile?.OnProfileUpdated -= OnProfileUpdated;
    }

    protected override void OnSetupRenderer() => Renderer!.SetUserMessage(message);

    protected override string GetDebugElementIdentifier() => message.Message;

    private void OnProfileUpdated()
    {
        var isBlocked = ChatFeedMessageRenderer.IsProfileBlockedByLocalUser(message.Profile);
        if (isBlocked == wasProfileBlocked)
            return;

        wasProfileBlocked = isBlocked;
        NeedsResizing = true;
        Renderer.OrNull()?.RenderMessage();
    }
}
