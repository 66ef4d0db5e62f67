using System.Numerics;

namespace Engine.Navigation;

/// <summary>Walks its object along paths over the ground. It does not turn the object and does not avoid other agents.</summary>
public sealed class NavigationAgent : Component
{
    /// <summary>The distance from the ground within which an agent still counts as standing on it.</summary>
    private const float Tolerance = 0.5f;

    private IReadOnlyList<Vector3> corners = [];
    private int nextCorner;
    private Vector3 velocity;
    private bool isVelocitySet;

    public float Speed { get; set; } = 3.5f;

    public float Acceleration { get; set; } = 8f;

    /// <summary>Whether a walk ends exactly at its destination; otherwise it ends as soon as <see cref="StoppingDistance"/> is reached.</summary>
    public bool AutoBraking { get; set; } = true;

    public float StoppingDistance { get; set; }

    /// <summary>Pauses the walk; the agent keeps its path.</summary>
    public bool IsStopped { get; set; }

    public bool HasPath => nextCorner < corners.Count;

    public bool IsOnSurface => App.Navigation.TrySample(Transform.Position, Tolerance, out _);

    /// <summary>
    /// The end of the present path, which is the reachable place nearest to the requested one.
    /// Without a path, the agent's position.
    /// </summary>
    public Vector3 Destination => HasPath ? corners[^1] : Transform.Position;

    public float RemainingDistance
    {
        get
        {
            var (sum, from) = (0f, Transform.Position);
            for (var i = nextCorner; i < corners.Count; from = corners[i++])
                sum += Vector3.Distance(from, corners[i]);
            return sum;
        }
    }

    /// <summary>The velocity towards the next corner of the path at full speed.</summary>
    public Vector3 DesiredVelocity => IsUnderWay ? Maths.Normalise(corners[nextCorner] - Transform.Position) * Speed : Vector3.Zero;

    /// <summary>The present velocity. If it is set, its length is the speed of the next step along the path.</summary>
    [NotAuthored]
    public Vector3 Velocity
    {
        get => velocity;
        set => (velocity, isVelocitySet) = (value, true);
    }

    private bool IsUnderWay => HasPath && !IsStopped && (AutoBraking || RemainingDistance > StoppingDistance);

    /// <returns>False if there is no walkable ground; the agent then has no path.</returns>
    public bool SetDestination(Vector3 destination)
    {
        var path = App.Navigation.FindPath(Transform.Position, destination);
        if (path is null)
            ResetPath();
        else
            SetPath(path);
        return path is not null;
    }

    public void SetPath(NavigationPath path)
    {
        (corners, nextCorner) = (path.Corners, 0);
        while (HasPath && Maths.Same(corners[nextCorner], Transform.Position))
            nextCorner++;
    }

    public void ResetPath() => (corners, nextCorner) = ([], 0);

    /// <summary>Ends the walk and moves the agent to the ground nearest to the given point.</summary>
    public void Warp(Vector3 position)
    {
        ResetPath();
        (velocity, isVelocitySet) = (Vector3.Zero, false);
        if (App.Navigation.TrySample(position, float.PositiveInfinity, out var nearest) || float.IsFinite(position.LengthSquared()))
            Transform.Position = nearest;
    }

    protected override void OnAnimation()
    {
        var seconds = App.Clock.DeltaTime;
        var pace = isVelocitySet ? velocity.Length() : MathF.Min(Speed, velocity.Length() + Acceleration * seconds);
        isVelocitySet = false;
        if (IsUnderWay)
            Advance(AutoBraking ? pace * seconds : MathF.Min(pace * seconds, RemainingDistance - StoppingDistance + 1e-4f));
        velocity = Maths.Normalise(DesiredVelocity) * pace;
    }

    private void Advance(float distance)
    {
        var position = Transform.Position;
        while (HasPath)
        {
            var leg = Vector3.Distance(position, corners[nextCorner]);
            if (leg > distance + 1e-4f)
            {
                position = Vector3.Lerp(position, corners[nextCorner], distance / leg);
                break;
            }

            distance = MathF.Max(0f, distance - leg);
            position = corners[nextCorner++];
        }

        Transform.Position = position;
    }
}
