using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Remembers this prop as the one that the next item trigger refers to.</summary>
[AlwaysLocal, StoredName(StoredNamespace + nameof(PerformItemTriggerAction))]
public sealed class PerformItemTriggerAction : RoomAction;
