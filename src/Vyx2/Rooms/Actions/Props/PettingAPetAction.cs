using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Lets the avatar stroke a pet. A prop from a player's inventory counts as a pet if it has this action.</summary>
[AlwaysLocal, StoredName(StoredNamespace + nameof(PettingAPetAction))]
public sealed class PettingAPetAction : RoomAction;
