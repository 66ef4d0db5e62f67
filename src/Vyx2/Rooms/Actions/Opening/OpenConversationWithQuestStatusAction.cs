using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Opens the conversation that a map, loaded by its name, lists for the state of the player's quests.</summary>
[StoredName(StoredNamespace + nameof(OpenConversationWithQuestStatusAction))]
public sealed class OpenConversationWithQuestStatusAction : RoomAction
{
    public string? map;
}
