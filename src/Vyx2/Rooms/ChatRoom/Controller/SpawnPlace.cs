using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Where the player appears: where he last stood in this room, else at the door that he came through, else where everybody does.</summary>
public static class SpawnPlace
{
    private const float FigureWidth = 0.8f;
    private const float FaceHeight = 1.4f;

    /// <summary>How far behind a figure another one has to stand for its face and shoulders to show.</summary>
    private const float FigureCover = 2f;

    private const float SearchStep = 0.25f;
    private const int SearchSteps = 16;

    public static (Vector3 Position, AvatarDirection Direction) Find(RoomViewer room, ChatRoomPositionData saved, string? cameFromRoom)
    {
        // The place in a home is saved under the id of the creation, not of its document.
        var request = LastChatRoomRequest.Value;
        if (saved.RoomType is not null && saved.RoomType == (request?.UgcInfo?.Id ?? request?.ResourceName))
            return (saved.Position, saved.Direction);

        if (room.FindGatewayToRoomPosition(cameFromRoom, out var door, out var direction))
            return (door + GetRandomShift(new Vector2(RoomConfig.Instance.SpawnAreaSize)), direction);

        var place = ClearOfOthers(room, room.GetSpawnPoint() + GetRandomShift(room.GetSpawnAreaSize()));
        return (place, SharedRandom.Range(0f, 1f) < 0.5f ? AvatarDirection.Left : AvatarDirection.Right);
    }

    public static Vector3 GetRandomShift(Vector2 size) => new(SharedRandom.Range(-0.5f, 0.5f) * size.X, 0f, SharedRandom.Range(-0.5f, 0.5f) * size.Y);

    /// <summary>The nearest place at which he hides nobody, and neither anybody nor a prop hides him; in a crowd, the one that was wanted.</summary>
    private static Vector3 ClearOfOthers(RoomViewer room, Vector3 wanted)
    {
        var config = RoomConfig.Instance;
        var view = Quaternion.CreateFromYawPitchRoll(-config.YAxisRotation * Maths.DegreesToRadians, config.XAxisRotation * Maths.DegreesToRadians, 0f);
        var (across, towardsCamera) = (Vector3.Transform(Vector3.UnitX, view), Vector3.Transform(-Vector3.UnitZ, view));
        var ahead = Vector3.Cross(across, Vector3.UnitY);
        var others = room.Avatars.Select(avatar => avatar.NavMeshAgent.Transform.Position).ToList();
        if (App.Navigation.TrySample(wanted, FigureWidth, out var walkable))
            wanted = walkable;
        if (IsClear(wanted))
            return wanted;

        var steps = Enumerable.Range(-SearchSteps, 2 * SearchSteps + 1);
        return steps.SelectMany(_ => steps, (x, z) => new Vector3(x, 0f, z) * SearchStep)
            .OrderBy(shift => shift.LengthSquared())
            .Select(shift => wanted + shift)
            .FirstOrDefault(place => IsClear(place) && App.Navigation.TrySample(place, SearchStep / 10f, out _) && IsInSight(place), wanted);

        bool IsClear(Vector3 place) =>
            others.TrueForAll(other => MathF.Abs(Vector3.Dot(other - place, across)) >= FigureWidth || MathF.Abs(Vector3.Dot(other - place, ahead)) >= FigureCover);

        bool IsInSight(Vector3 place) => !IsHidden(place - across * FigureWidth / 2f) && !IsHidden(place + across * FigureWidth / 2f);

        bool IsHidden(Vector3 place) => App.Physics.RayCast(new Ray(place + Vector3.UnitY * FaceHeight, towardsCamera), out _, FigureCover, config.RoomMask);
    }
}
