/*
 * Ties one chat message to a renderer from the pool, writing the message into the renderer when it
 * is set up.
 */
using Zephra.Lists;
using Zephra.Messenger;

namespace Vyx2.ChatRoom;

internal sealed class ChatFeedMessageScrollViewElement(ChatFeedUserMessage message, ObjectPool<ChatFeedMessageRenderer> pool)
    : BaseDynamicScrollViewElement<ChatFeedMessageRenderer>(pool)
{
    protected override void OnSetupRenderer() => Renderer!.SetUserMessage(message);

    protected override string GetDebugElementIdentifier() => message.Message;
}
