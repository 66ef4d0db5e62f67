using System.Numerics;

namespace Vyx2.Rewards;

/// <summary>Moves an object: first away from its start in a burst, then to its counter.</summary>
public sealed class RewardFlight : Component
{
    private SpecialEffectConfig.AnimationSequence sequence = new();
    private Transform? counter;
    private Vector3 start;
    private Vector3 burstPoint;
    private Vector3 flightOrigin;
    private Vector3 startScale;
    private float blend;
    private float elapsed;

    /// <param name="life">The times and curves of the movement.</param>
    /// <param name="burst">The way from the start to the end of the burst.</param>
    /// <param name="target">The counter to fly to; if null, the object disappears after the burst.</param>
    /// <param name="path">Selects a path between the lower (0) and the upper (1) bounds of the curves.</param>
    public void Begin(SpecialEffectConfig.AnimationSequence life, Vector2 burst, Transform? target, float path)
    {
        sequence = life;
        counter = target;
        blend = path;
        flightOrigin = start = Transform.LocalPosition;
        burstPoint = start + new Vector3(burst, 0f);
        startScale = Transform.LocalScale;
    }

    protected override void OnFrame()
    {
        var isBursting = elapsed < sequence.StartDelay;
        if (elapsed >= sequence.AnimationLength || !(isBursting || counter.IsAlive()))
        {
            SceneObject.Destroy();
            return;
        }

        elapsed += App.Clock.DeltaTime;
        var place = isBursting
            ? flightOrigin = Vector3.Lerp(start, burstPoint, Maths.InverseLerp(0f, sequence.StartDelay, elapsed))
            : Vector3.Lerp(flightOrigin, CounterPlace(), Maths.InverseLerp(sequence.StartDelay, sequence.AnimationLength, elapsed));
        Transform.LocalPosition = place + new Vector3(sequence.AxisX.Evaluate(elapsed, blend), sequence.AxisY.Evaluate(elapsed, blend), 0f);
        Transform.LocalScale = startScale * Maths.Lerp(1f, sequence.ObjectSize.Evaluate(elapsed, blend), elapsed / sequence.AnimationLength);
    }

    private Vector3 CounterPlace() => Transform.Parent!.WorldToLocalPoint(counter!.Position) with { Z = 0f };
}
