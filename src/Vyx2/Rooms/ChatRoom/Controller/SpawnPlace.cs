using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>
/// Chooses where the player appears in a room: at his last position there, else at the door he came through, else in the common area.
/// </summary>
public static class SpawnPlace
{
    public static (Vector3 Position, AvatarDirection Direction, int? Seat) Find(RoomViewer room, ChatRoomPositionData saved, string? cameFromRoom)
    {
        // Positions in homes are saved under the id of the creation. The resource name would be the id of its document.
        var request = LastChatRoomRequest.Value;
        if (saved.RoomType is not null && saved.RoomType == (request?.UgcInfo?.Id ?? request?.ResourceName))
        {
            // The owner of a home may have put furniture there.
            App.Navigation.TrySample(saved.Position, float.PositiveInfinity, out var ground);
            return (StandingPlace.IsTaken(room, ground) ? StandingPlace.ClearOfOthers(room, ground) : ground, saved.Direction, saved.Seat);
        }

        if (room.FindGatewayToRoomPosition(cameFromRoom, out var door, out var direction))
            return (StandingPlace.ClearOfOthers(room, door + GetRandomShift(new Vector2(RoomConfig.Instance.SpawnAreaSize))), direction, null);

        var place = StandingPlace.ClearOfOthers(room, room.GetSpawnPoint() + GetRandomShift(room.GetSpawnAreaSize()));
        return (place, SharedRandom.Range(0f, 1f) < 0.5f ? AvatarDirection.Left : AvatarDirection.Right, null);
    }

    public static Vector3 GetRandomShift(Vector2 size) => new(SharedRandom.Range(-0.5f, 0.5f) * size.X, 0f, SharedRandom.Range(-0.5f, 0.5f) * size.Y);
}
