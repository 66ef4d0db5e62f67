using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>A line of the history, also while it is out of sight. It changes when its speaker is blocked or let in again.</summary>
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
