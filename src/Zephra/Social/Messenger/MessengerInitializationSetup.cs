/*
 * Registers the classes that stand for system messages. It must run before the first one is read,
 * because MessengerMessage.FromJson gives null for a type that the factory cannot create.
 */
namespace Zephra.Social;

public static class MessengerInitializationSetup
{
    public static void Initialize()
    {
        var factory = MessengerSystemMessageFactory.Instance;
        factory.Register(MessengerSystemMessageType.Ugc, new MessengerUGCMessage());
        factory.Register(MessengerSystemMessageType.UserAdded, new MessengerGroupChatMessage());
        factory.Register(MessengerSystemMessageType.UserRenamed, new MessengerGroupChatMessage());
        factory.Register(MessengerSystemMessageType.UserLeft, new MessengerGroupChatMessage());
        // The group types get no renderer here; their message content is an empty string.
        MessengerMessageItemRendererFactory.RegisterSystemMessageRenderer(MessengerSystemMessageType.Ugc, typeof(MessengerUgcMessageInstanceItemRenderer));
    }
}
