using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Takes the player to another room; an option that holds it is a door.</summary>
[AlwaysLocal, StoredName(StoredNamespace + nameof(GoToRoomAction))]
public sealed class GoToRoomAction : RoomAction
{
    public string? Name;
}
