using System.Numerics;

namespace Engine.Drawing;

/// <summary>A point of view that the <see cref="CameraRig"/> above it takes while it is enabled.</summary>
public sealed class VirtualCamera : Component
{
    private const float Arrived = 0.001f;

    private CameraRig? rig;

    public float FieldOfView { get; set; } = 60f;

    /// <summary>Half the height of the view, for an orthographic camera; 0 keeps that of the camera.</summary>
    public float OrthographicSize { get; set; }

    public Transform? Follow { get; set; }

    /// <summary>From the followed object to the camera, in the world.</summary>
    public Vector3 FollowOffset { get; set; }

    /// <summary>Seconds in which the camera makes up nearly two thirds of what it lags behind.</summary>
    public float FollowLag { get; set; } = 0.3f;

    public CameraConfinement? Confinement { get; set; }

    /// <summary>Puts the camera somewhere without gliding or blending.</summary>
    public void ForcePosition(Vector3 position)
    {
        Transform.Position = position;
        if (rig?.Current == this)
            rig.EndBlend();
    }

    internal void Move(float seconds)
    {
        var position = Confined(Transform.Position);
        if (Follow.IsAlive())
        {
            var goal = Confined(Follow.Position + FollowOffset);
            var isThere = FollowLag <= 0f || Vector3.Distance(position, goal) < Arrived;
            position = isThere ? goal : Vector3.Lerp(goal, position, MathF.Exp(-seconds / FollowLag));
        }

        if (Vector3.Distance(position, Transform.Position) > Arrived / 10f)
            Transform.Position = position;
    }

    protected override void OnEnabled()
    {
        rig = this.GetInParents<CameraRig>(includeInactive: true);
        rig?.Add(this);
    }

    protected override void OnDisabled() => rig?.Remove(this);

    private Vector3 Confined(Vector3 position) => Confinement.IsAlive() ? Confinement.Confine(position) : position;
}
