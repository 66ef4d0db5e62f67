using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Finds room for an avatar among the others.</summary>
public static class StandingPlace
{
    private const float FigureWidth = 0.8f;
    private const float FaceHeight = 1.4f;

    /// <summary>How far behind a figure another one has to stand for its face and shoulders to show.</summary>
    private const float FigureCover = 2f;

    /// <summary>At a prop, which several may use at once, a face that shows is enough.</summary>
    private const float FaceCover = 1f;

    private const float SearchStep = 0.25f;
    private const float ArrivalReach = 4f;
    private const float PropReach = 1.75f;

    /// <summary>Where an avatar arrives: the nearest place at which he hides nobody, and neither anybody nor a prop hides him; in a crowd, the one that was wanted.</summary>
    public static Vector3 ClearOfOthers(IsometricViewer room, Vector3 wanted) => Nearest(room, wanted, avatarId: null, FigureCover, ArrivalReach);

    /// <summary>Where an avatar of the room uses a prop: the place itself, or one beside whoever stands there.</summary>
    public static Vector3 BesideOthers(IsometricViewer room, Vector3 wanted, int avatarId) =>
        IsTaken(room, wanted, avatarId) ? Nearest(room, wanted, avatarId, FaceCover, PropReach) : wanted;

    /// <summary>Whether an avatar would stand inside another one.</summary>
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

    /// <summary>Of those who walk, where they are going.</summary>
    private static List<Vector3> PlacesOfOthers(IsometricViewer room, int? avatarId) =>
        [.. room.Avatars.Where(avatar => avatar.Id != avatarId && avatar.HasNavmeshAgent)
            .Select(avatar => avatar.NavMeshAgent is { IsStopped: false } walker ? walker.Destination : avatar.NavMeshAgent.Transform.Position)];
}
