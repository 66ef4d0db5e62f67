using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>One step of what using an object does. Actions are data; each class has a handler that performs it.</summary>
[StoredName(StoredNamespace + nameof(RoomAction))]
public class RoomAction
{
    internal const string StoredNamespace = "IsometricRoom.RoomObjects.Actions.";

    public ActionType Type;

    /// <summary>Whether the next action waits for the end of this one.</summary>
    public bool WaitToFinish;

    /// <summary>Whether it is skipped for the avatars of other players.</summary>
    public bool Local;
}
