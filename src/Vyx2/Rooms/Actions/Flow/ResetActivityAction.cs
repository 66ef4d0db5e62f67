/*
 * Resets the avatar's activity through the room and needs no settings of its own.
 */
using Vyx2.Core;

namespace Vyx2.Rooms;

[StoredName(StoredNamespace + nameof(ResetActivityAction))]
public sealed class ResetActivityAction : RoomAction;
