/*
 * Names the conversation template that the handler passes to the prop's ConversationHandler.
 */
using Vyx2.Core;

namespace Vyx2.Rooms;

[StoredName(StoredNamespace + nameof(OpenSeasonalEventConversationAction))]
public sealed class OpenSeasonalEventConversationAction : RoomAction
{
    public string? ConversationTemplateAddress;
}
