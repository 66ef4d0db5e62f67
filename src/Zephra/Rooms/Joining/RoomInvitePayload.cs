using Zephra.Social;

namespace Zephra.Rooms;

/// <summary>A friend who shall come to where the player is.</summary>
public sealed record RoomInvitePayload(Profile TargetProfile) : IRoomPayload
{
    public string GetRoomName() => "";
}
