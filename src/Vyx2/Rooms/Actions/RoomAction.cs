using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>
/// One step of using an object. Actions are only data; each class of action has an <see cref="ActionHandler{T}"/> that performs it.
/// </summary>
[StoredName(StoredNamespace + nameof(RoomAction))]
public class RoomAction
{
    internal const string StoredNamespace = "IsometricRoom.RoomObjects.Actions.";

    public ActionType Type;

    /// <summary>Whether the next action waits for the end of this one.</summary>
    public bool WaitToFinish;

    /// <summary>Whether the action runs only for the player's own avatar, not for the avatars of others.</summary>
    public bool Local;
}
