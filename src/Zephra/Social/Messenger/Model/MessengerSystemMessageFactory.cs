/*
 * Keeps a template for each system message type and makes messages by calling the template's
 * Clone. Registering a type again replaces its template, and Create gives null for a type that has
 * none.
 */
namespace Zephra.Social;

public sealed class MessengerSystemMessageFactory
{
    private static readonly StaticState<MessengerSystemMessageFactory> Current = new(() => new MessengerSystemMessageFactory());

    private readonly Dictionary<MessengerSystemMessageType, MessengerSystemMessage> systemMessages = [];

    public static MessengerSystemMessageFactory Instance => Current.Value;

    public void Register(MessengerSystemMessageType type, MessengerSystemMessage template) => systemMessages[type] = template;

    public void Unregister(MessengerSystemMessageType type) => systemMessages.Remove(type);

    public MessengerSystemMessage? Create(MessengerSystemMessageType type) => systemMessages.GetValueOrDefault(type)?.Clone();
}
