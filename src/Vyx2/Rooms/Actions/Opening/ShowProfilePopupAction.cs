using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Old rooms contain this action, but no handler performs it.</summary>
[StoredName(StoredNamespace + nameof(ShowProfilePopupAction))]
public sealed class ShowProfilePopupAction : RoomAction;
