using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Shows or hides what the avatar holds in its hand.</summary>
[StoredName(StoredNamespace + nameof(SetVisibilityForCarriableAction))]
public sealed class SetVisibilityForCarriableAction : RoomAction
{
    public bool ShowCarriable;
}
