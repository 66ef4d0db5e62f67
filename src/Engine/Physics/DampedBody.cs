using System.Numerics;

namespace Engine.Physics;

/// <summary>Lets its object slide on and come to rest.</summary>
public sealed class DampedBody : Component
{
    private const float SlowestSpeed = 0.02f;

    /// <summary>A slide goes as far as its first speed divided by this.</summary>
    public float Damping { get; set; } = 5f;

    [NotAuthored]
    public Vector3 Velocity { get; set; }

    protected override void OnFrame()
    {
        if (Velocity == Vector3.Zero)
            return;

        var seconds = App.Clock.DeltaTime;
        var kept = MathF.Exp(-Damping * seconds);
        Transform.Position += Velocity * (Damping > 0f ? (1f - kept) / Damping : seconds);
        Velocity = Velocity.Length() * kept > SlowestSpeed ? Velocity * kept : Vector3.Zero;
    }
}
