using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Finds places where an avatar can stand without covering other avatars.</summary>
public static class StandingPlace
{
    private const float FigureWidth = 0.8f;
    private const float FaceHeight = 1.4f;

    /// <summary>Minimum distance between avatars that stand behind each other, so that face and shoulders of the rear one are visible.</summary>
    private const float FigureCover = 2f;

    /// <summary>The same distance at a prop that several avatars use. It is smaller, so that only the face is visible.</summary>
    private const float FaceCover = 1f;

    private const float SearchStep = 0.25f;
    private const float ArrivalReach = 4f;
    private const float PropReach = 1.75f;

    /// <summary>
    /// Where an avatar appears: the nearest place where it covers nobody and is not covered itself. If there is none, the wanted place.
    /// </summary>
    public static Vector3 ClearOfOthers(IsometricViewer room, Vector3 wanted) => Nearest(room, wanted, avatarId: null, FigureCover, ArrivalReach);

    /// <summary>Where an avatar stands to use a prop: the wanted place, or one beside it if another avatar is there.</summary>
    public static Vector3 BesideOthers(IsometricViewer room, Vector3 wanted, int avatarId) =>
        IsTaken(room, wanted, avatarId) ? Nearest(room, wanted, avatarId, FaceCover, PropReach) : wanted;

    /// <summary>Whether an avatar at this place would overlap another one.</summary>
    public static bool IsTaken(IsometricViewer room, Vector3 place, int? avatarId = null) =>
        PlacesOfOthers(room, avatarId).Exists(other => Vector3.Distance(other, place) < FigureWidth * 0.75f);

    private static Vector3 Nearest(IsometricViewer room, Vector3 wanted, int? avatarId, float cover, float reach)
    {
        var config = RoomConfig.Instance;
        var view = Quaternion.CreateFromYawPitchRoll(-config.YAxisRotation * Maths.DegreesToRadians, config.XAxisRotation * Maths.DegreesToRadians, 0f);
        var (across, towardsCamera) = (Vector3.Transform(Vector3.UnitX, view), Vector3.Transform(-Vector3.UnitZ, view));
        var ahead = Vector3.Cross(across, Vector3.UnitY);
        var others = PlacesOfOthers(room, avatarId);
        if (App.Navigation.TrySample(wanted, FigureWidth, out var walkable))
            wanted = walkable;
        if (IsClear(wanted))
            return wanted;

        var steps = (int)(reach / SearchStep);
        var shifts = Enumerable.Range(-steps, 2 * steps + 1);
        return shifts.SelectMany(_ => shifts, (x, z) => new Vector3(x, 0f, z) * SearchStep)
            .OrderBy(shift => shift.LengthSquared())
            .Select(shift => wanted + shift)
            .FirstOrDefault(place => IsClear(place) && App.Navigation.TrySample(place, SearchStep / 10f, out _) && IsInSight(place), wanted);

        bool IsClear(Vector3 place) =>
            others.TrueForAll(other => MathF.Abs(Vector3.Dot(other - place, across)) >= FigureWidth || MathF.Abs(Vector3.Dot(other - place, ahead)) >= cover);

        bool IsInSight(Vector3 place) => !IsHidden(place - across * FigureWidth / 2f) && !IsHidden(place + across * FigureWidth / 2f);

        bool IsHidden(Vector3 place) => App.Physics.RayCast(new Ray(place + Vector3.UnitY * FaceHeight, towardsCamera), out _, FigureCover, config.RoomMask);
    }

    /// <summary>The places of all other avatars. For a walking avatar this is its destination.</summary>
    private static List<Vector3> PlacesOfOthers(IsometricViewer room, int? avatarId) =>
        [.. room.Avatars.Where(avatar => avatar.Id != avatarId && avatar.HasNavmeshAgent)
            .Select(avatar => avatar.NavMeshAgent is { IsStopped: false } walker ? walker.Destination : avatar.NavMeshAgent.Transform.Position)];
}
