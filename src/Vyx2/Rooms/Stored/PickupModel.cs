using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>A gift that lies in a chat room.</summary>
[StoredName("IsometricRoom.Model.PickupModel")]
public sealed class PickupModel : PropModel;
