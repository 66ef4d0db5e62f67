/*
 * Picks the row class for a chat line by the type of its model.
 */
using Zephra.UI;

namespace Zephra.Social;

public sealed class ChatFeedItemRendererFactory : IItemListFactoryRendererBase
{
    /// <summary>
    /// Whatever is not a system message gets the user row, a ChatFeedUserSingleEmojiMessage
    /// included.
    /// </summary>
    public Type GetRendererTypeBasedOnModel(object model) =>
        model is ChatFeedSystemMessage ? typeof(ChatFeedSystemMessageRenderer) : typeof(ChatFeedUserMessageRenderer);
}
