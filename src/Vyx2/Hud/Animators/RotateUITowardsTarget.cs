using System.Numerics;

namespace Vyx2.Hud;

/// <summary>Turns a screen element so that its lower end points at a target.</summary>
public sealed class RotateUITowardsTarget : Component
{
    private Transform? targetAnchor;

    public void StartFollowingTarget(Transform target) => (targetAnchor, Enabled) = (target, true);

    public void Stop() => Enabled = false;

    /// <summary>Updates the rotation at once, for an element that has moved since the last frame.</summary>
    public void Turn()
    {
        if (!Enabled || !targetAnchor.IsAlive())
            return;

        var away = Transform.WorldToLocalDirection(Transform.Position - targetAnchor.Position);
        Transform.Rotation = Quaternion.Normalize(Transform.Rotation * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(-away.X, away.Y)));
    }

    protected override void OnCreated() => Enabled = targetAnchor is not null;

    protected override void OnFrame()
    {
        if (targetAnchor.IsAlive())
            Turn();
        else
            Stop();
    }
}
