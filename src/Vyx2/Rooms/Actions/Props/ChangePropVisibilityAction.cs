/*
 * Names by its own id the prop to show or hide.
 */
using Vyx2.Core;

namespace Vyx2.Rooms;

[StoredName(StoredNamespace + nameof(ChangePropVisibilityAction))]
public sealed class ChangePropVisibilityAction : RoomAction
{
    public bool Enable;
    public int PropId;
}
