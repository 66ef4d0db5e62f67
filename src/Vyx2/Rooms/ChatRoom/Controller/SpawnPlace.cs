using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Where the player appears: where he last stood in this room, else at the door that he came through, else where everybody does.</summary>
public static class SpawnPlace
{
    public static (Vector3 Position, AvatarDirection Direction) Find(RoomViewer room, ChatRoomPositionData saved, string? cameFromRoom)
    {
        // The place in a home is saved under the id of the creation, not of its document.
        var request = LastChatRoomRequest.Value;
        if (saved.RoomType is not null && saved.RoomType == (request?.UgcInfo?.Id ?? request?.ResourceName))
            return (StandingPlace.IsTaken(room, saved.Position) ? StandingPlace.ClearOfOthers(room, saved.Position) : saved.Position, saved.Direction);

        if (room.FindGatewayToRoomPosition(cameFromRoom, out var door, out var direction))
            return (StandingPlace.ClearOfOthers(room, door + GetRandomShift(new Vector2(RoomConfig.Instance.SpawnAreaSize))), direction);

        var place = StandingPlace.ClearOfOthers(room, room.GetSpawnPoint() + GetRandomShift(room.GetSpawnAreaSize()));
        return (place, SharedRandom.Range(0f, 1f) < 0.5f ? AvatarDirection.Left : AvatarDirection.Right);
    }

    public static Vector3 GetRandomShift(Vector2 size) => new(SharedRandom.Range(-0.5f, 0.5f) * size.X, 0f, SharedRandom.Range(-0.5f, 0.5f) * size.Y);
}
