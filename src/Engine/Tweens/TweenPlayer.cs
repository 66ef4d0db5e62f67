using System.Numerics;

namespace Engine.Tweens;

/// <summary>Creates tweens and advances them in every frame.</summary>
public sealed class TweenPlayer(Clock clock)
{
    private readonly List<Tween> tweens = [];

    /// <summary>The number of tweens that are not over; a sequence counts as one.</summary>
    public int Count => tweens.Count(tween => tween is { IsActive: true, IsNested: false });

    // At the end, the exact target value is set, because callers compare with it.
    public ValueTween<float> To(Func<float> get, Action<float> set, float to, float seconds) =>
        new(get, set, to, seconds, static (from, to, part) => part == 1f ? to : from + (to - from) * part);

    public ValueTween<Vector2> To(Func<Vector2> get, Action<Vector2> set, Vector2 to, float seconds) =>
        new(get, set, to, seconds, static (from, to, part) => part == 1f ? to : from + (to - from) * part);

    public ValueTween<Vector3> To(Func<Vector3> get, Action<Vector3> set, Vector3 to, float seconds) =>
        new(get, set, to, seconds, static (from, to, part) => part == 1f ? to : from + (to - from) * part);

    public ValueTween<Color> To(Func<Color> get, Action<Color> set, Color to, float seconds) =>
        new(get, set, to, seconds, static (from, to, part) => part == 1f ? to : Color.LerpUnclamped(from, to, part));

    /// <summary>Stops all tweens with the given target. A sequence is found by its own target, not by those of its tweens.</summary>
    public void Kill(object target, bool complete = false)
    {
        for (int i = 0, count = tweens.Count; i < count; i++)
        {
            if (tweens[i] is { IsActive: true, IsNested: false } tween && tween.Target == target)
                tween.Kill(complete);
        }
    }

    public bool IsTweening(object target) =>
        tweens.Exists(tween => tween is { IsActive: true, IsNested: false } && tween.Target == target);

    internal void Add(Tween tween) => tweens.Add(tween);

    /// <summary>Advances all tweens. Those created meanwhile start in the next frame.</summary>
    internal void Update()
    {
        var count = tweens.Count;
        for (var i = 0; i < count; i++)
        {
            var tween = tweens[i];
            if (!tween.IsNested)
                tween.Advance(clock.DeltaTime);
        }

        tweens.RemoveAll(static tween => !tween.IsActive || tween.IsNested);
    }
}
