using Engine.Physics;

namespace Vyx2.Rooms;

/// <summary>Walks the player's avatar to where he clicks, in a room that has no server.</summary>
public sealed class AvatarControl : Component
{
    private const int OwnAvatarId = -1;

    private RoomViewer room = null!;
    private bool haveAvatar;

    protected override void OnCreated()
    {
        room = this.Get<RoomViewer>()!;
        room.AvatarAdded += id => haveAvatar |= id == OwnAvatarId;
        room.AvatarDestroyed += id => haveAvatar &= id != OwnAvatarId;
        room.ClickedOnFloor += Walk;
    }

    private void Walk(RayHit hit)
    {
        if (haveAvatar)
            room.SendAvatarTo(OwnAvatarId, hit.Point);
    }
}
