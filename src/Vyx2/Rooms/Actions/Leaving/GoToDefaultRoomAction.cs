/*
 * Sends the player to the default room, so it needs no room name.
 */
using Vyx2.Core;

namespace Vyx2.Rooms;

[AlwaysLocal, StoredName(StoredNamespace + nameof(GoToDefaultRoomAction))]
public sealed class GoToDefaultRoomAction : RoomAction;
