using Engine.Physics;

namespace Vyx2.Rooms;

/// <summary>Lets the player's avatar walk to where he clicks in rooms that have no server.</summary>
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
