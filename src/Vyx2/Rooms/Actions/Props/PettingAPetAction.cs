using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>A prop that holds it is a pet.</summary>
[AlwaysLocal, StoredName(StoredNamespace + nameof(PettingAPetAction))]
public sealed class PettingAPetAction : RoomAction;
