using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Makes the prop the target of the next item trigger.</summary>
[AlwaysLocal, StoredName(StoredNamespace + nameof(PerformItemTriggerAction))]
public sealed class PerformItemTriggerAction : RoomAction;
