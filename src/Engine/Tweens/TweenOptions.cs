namespace Engine.Tweens;

/// <summary>What can be said of a tween after it was made. Each call gives the tween back.</summary>
public static class TweenOptions
{
    public static T SetDelay<T>(this T tween, float seconds)
        where T : Tween
    {
        tween.Delay = Math.Max(0f, seconds);
        return tween;
    }

    /// <param name="tween">The tween.</param>
    /// <param name="ease">The shape of the way.</param>
    /// <param name="overshoot">See <see cref="Easing.Evaluate"/>.</param>
    public static T SetEase<T>(this T tween, Ease ease, float? overshoot = null)
        where T : Tween
    {
        tween.Ease = ease;
        tween.Curve = null;
        tween.Overshoot = overshoot;
        return tween;
    }

    /// <summary>Takes the pace from a curve that leads from 0 to 1, however long it is.</summary>
    public static T SetEase<T>(this T tween, Curve curve)
        where T : Tween
    {
        tween.Curve = curve;
        return tween;
    }

    /// <summary>Repeats the tween, for ever with -1. A yoyo goes back in every second loop.</summary>
    public static T SetLoops<T>(this T tween, int count, bool yoyo = false)
        where T : Tween
    {
        (tween.Loops, tween.IsYoyo) = (count, yoyo);
        return tween;
    }

    /// <summary>Names what <see cref="TweenPlayer.Kill"/> knows the tween by, and what it must not outlive.</summary>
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

    /// <summary>Calls after each step.</summary>
    public static T OnUpdate<T>(this T tween, Action action)
        where T : Tween
    {
        tween.Updated += action;
        return tween;
    }

    /// <summary>Calls when the tween is over, killed or complete.</summary>
    public static T OnKill<T>(this T tween, Action action)
        where T : Tween
    {
        tween.Killed += action;
        return tween;
    }
}
