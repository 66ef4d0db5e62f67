using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Sets the avatar's activity, such as swimming, which lasts until it is changed.</summary>
[StoredName(StoredNamespace + nameof(SetActivityAction))]
public sealed class SetActivityAction : RoomAction
{
    public string? Activity;
    public bool SavedAcrossChatroom;
}
