using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Rooms;

internal sealed class ChatFeedMessageScrollViewElement(ChatFeedUserMessage message, ObjectPool<ChatFeedMessageRenderer> pool)
    : BaseDynamicScrollViewElement<ChatFeedMessageRenderer>(pool)
{
    protected override void OnSetupRenderer() => Renderer!.SetUserMessage(message);

    protected override string GetDebugElementIdentifier() => message.Message;
}
