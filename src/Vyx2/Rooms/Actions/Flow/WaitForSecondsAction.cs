/*
 * Describes a pause, with WaitToFinish set from the start.
 */
using Vyx2.Core;

namespace Vyx2.Rooms;

[StoredName(StoredNamespace + nameof(WaitForSecondsAction))]
public sealed class WaitForSecondsAction : RoomAction
{
    public float Seconds;

    public WaitForSecondsAction() => WaitToFinish = true;
}
