using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Old rooms hold it; nothing performs it.</summary>
[StoredName(StoredNamespace + nameof(ShowProfilePopupAction))]
public sealed class ShowProfilePopupAction : RoomAction;
