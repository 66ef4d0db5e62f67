using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>The avatar walks out of the room and fades.</summary>
[StoredName(StoredNamespace + nameof(WalkAndDisappearAction))]
public sealed class WalkAndDisappearAction : RoomAction;
