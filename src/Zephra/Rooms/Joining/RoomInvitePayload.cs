using Zephra.Social;

namespace Zephra.Rooms;

/// <summary>The friend whom the player invites to his room.</summary>
public sealed record RoomInvitePayload(Profile TargetProfile) : IRoomPayload
{
    public string GetRoomName() => "";
}
