/*
 * Chooses the row type for a chat message: system messages through a shared registry, written ones
 * by whether their text parses as a creation link. A null result means an unregistered system
 * type, a written message without text, or another kind of model, which is also reported as an
 * error.
 */
using Zephra.UI;

namespace Zephra.Social;

public sealed class MessengerMessageItemRendererFactory : IItemListFactoryRendererBase
{
    private static readonly StaticState<Dictionary<MessengerSystemMessageType, Type>> SystemMessagesRenderer = new(() => []);

    /// <summary>
    /// Add throws if the type already has a renderer.
    /// </summary>
    public static void RegisterSystemMessageRenderer(MessengerSystemMessageType type, Type renderer) => SystemMessagesRenderer.Value.Add(type, renderer);

    public Type? GetRendererTypeBasedOnModel(object model)
    {
        switch (model)
        {
            case MessengerSystemMessage system:
                return SystemMessagesRenderer.Value.GetValueOrDefault(system.SystemMsgType);
            case MessengerUserMessageV2 { Message: var text }:
                return text is null ? null : CreationLink.Parse(text) is null ? typeof(MessengerUserMessageItemRenderer) : typeof(MessengerUgcMessageInstanceItemRenderer);
            default:
                Report.Error("MessengerMessageItemRendererFactory: Chat Message is neither system nor user message types");
                return null;
        }
    }
}
