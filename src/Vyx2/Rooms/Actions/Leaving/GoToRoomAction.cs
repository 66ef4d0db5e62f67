using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Takes the player to another room. The game treats props with this action as doors.</summary>
[AlwaysLocal, StoredName(StoredNamespace + nameof(GoToRoomAction))]
public sealed class GoToRoomAction : RoomAction
{
    public string? Name;
}
