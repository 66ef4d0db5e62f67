using System.Numerics;

namespace Engine.Tweens;

/// <summary>Moves all tweens once a frame.</summary>
public sealed class TweenPlayer(Clock clock)
{
    private readonly List<Tween> tweens = [];

    /// <summary>Tweens that are neither over nor part of a sequence.</summary>
    public int Count => tweens.Count(tween => tween is { IsActive: true, IsNested: false });

    // The end is reached exactly: callers compare with it.
    public ValueTween<float> To(Func<float> get, Action<float> set, float to, float seconds) =>
        new(get, set, to, seconds, static (from, to, part) => part == 1f ? to : from + (to - from) * part);

    public ValueTween<Vector2> To(Func<Vector2> get, Action<Vector2> set, Vector2 to, float seconds) =>
        new(get, set, to, seconds, static (from, to, part) => part == 1f ? to : from + (to - from) * part);

    public ValueTween<Vector3> To(Func<Vector3> get, Action<Vector3> set, Vector3 to, float seconds) =>
        new(get, set, to, seconds, static (from, to, part) => part == 1f ? to : from + (to - from) * part);

    public ValueTween<Color> To(Func<Color> get, Action<Color> set, Color to, float seconds) =>
        new(get, set, to, seconds, static (from, to, part) => part == 1f ? to : Color.LerpUnclamped(from, to, part));

    /// <summary>Stops everything that changes a target; sequences count by the target they were given.</summary>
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

    /// <summary>Tweens that are made meanwhile begin in the next frame.</summary>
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
