using System.Numerics;

namespace Engine.Physics;

/// <summary>Makes its object slide with a velocity that decreases until it stops.</summary>
public sealed class DampedBody : Component
{
    private const float SlowestSpeed = 0.02f;

    /// <summary>How quickly the slide slows down. The object slides as far as its initial speed divided by this value.</summary>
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
