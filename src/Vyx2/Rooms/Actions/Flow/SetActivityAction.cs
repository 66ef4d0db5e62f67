using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Says what the avatar is doing from now on, such as swimming.</summary>
[StoredName(StoredNamespace + nameof(SetActivityAction))]
public sealed class SetActivityAction : RoomAction
{
    public string? Activity;
    public bool SavedAcrossChatroom;
}
