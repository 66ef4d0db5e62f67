using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Frees the prop: the avatar no longer counts as its user.</summary>
[StoredName(StoredNamespace + nameof(FinishInteractionAction))]
public sealed class FinishInteractionAction : RoomAction;
