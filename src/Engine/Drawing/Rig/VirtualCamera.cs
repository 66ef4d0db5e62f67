using System.Numerics;

namespace Engine.Drawing;

/// <summary>A point of view. The <see cref="CameraRig"/> above it moves the real camera there while this component is enabled.</summary>
public sealed class VirtualCamera : Component
{
    private const float Arrived = 0.001f;

    private CameraRig? rig;

    public float FieldOfView { get; set; } = 60f;

    /// <summary>Half the height of an orthographic view, in world units; 0 does not change the real camera's value.</summary>
    public float OrthographicSize { get; set; }

    public Transform? Follow { get; set; }

    /// <summary>The position of the camera relative to the followed object, along the axes of the world.</summary>
    public Vector3 FollowOffset { get; set; }

    /// <summary>Seconds in which the camera covers nearly two thirds of the distance to the place where it should be.</summary>
    public float FollowLag { get; set; } = 0.3f;

    public CameraConfinement? Confinement { get; set; }

    /// <summary>Moves the camera at once, without a smooth transition.</summary>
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
