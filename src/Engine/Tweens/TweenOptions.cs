namespace Engine.Tweens;

/// <summary>Settings for a tween that was just created. Each method returns the tween, so that calls can be chained.</summary>
public static class TweenOptions
{
    public static T SetDelay<T>(this T tween, float seconds)
        where T : Tween
    {
        tween.Delay = Math.Max(0f, seconds);
        return tween;
    }

    /// <param name="tween">The tween.</param>
    /// <param name="ease">How the speed changes over time.</param>
    /// <param name="overshoot">See <see cref="Easing.Evaluate"/>.</param>
    public static T SetEase<T>(this T tween, Ease ease, float? overshoot = null)
        where T : Tween
    {
        tween.Ease = ease;
        tween.Curve = null;
        tween.Overshoot = overshoot;
        return tween;
    }

    /// <summary>Takes the progress from a curve with values from 0 to 1. The curve may have any length.</summary>
    public static T SetEase<T>(this T tween, Curve curve)
        where T : Tween
    {
        tween.Curve = curve;
        return tween;
    }

    /// <summary>Sets how often the tween plays; -1 repeats it forever. With <paramref name="yoyo"/>, every second loop plays backwards.</summary>
    public static T SetLoops<T>(this T tween, int count, bool yoyo = false)
        where T : Tween
    {
        (tween.Loops, tween.IsYoyo) = (count, yoyo);
        return tween;
    }

    /// <summary>Sets the object by which <see cref="TweenPlayer.Kill"/> finds the tween. If the object is destroyed, the tween ends.</summary>
    public static T SetTarget<T>(this T tween, object target)
        where T : Tween
    {
        tween.Target = target;
        return tween;
    }

    public static T OnComplete<T>(this T tween, Action action)
        where T : Tween
    {
        tween.Completed += action;
        return tween;
    }

    /// <summary>Calls the action after each step of the tween.</summary>
    public static T OnUpdate<T>(this T tween, Action action)
        where T : Tween
    {
        tween.Updated += action;
        return tween;
    }

    /// <summary>Calls the action when the tween is over, whether it was completed or killed.</summary>
    public static T OnKill<T>(this T tween, Action action)
        where T : Tween
    {
        tween.Killed += action;
        return tween;
    }
}
