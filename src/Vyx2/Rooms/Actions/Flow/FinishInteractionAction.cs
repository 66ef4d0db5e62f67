using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>The avatar stops counting as a user of the prop.</summary>
[StoredName(StoredNamespace + nameof(FinishInteractionAction))]
public sealed class FinishInteractionAction : RoomAction;
