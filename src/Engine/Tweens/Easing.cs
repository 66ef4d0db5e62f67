namespace Engine.Tweens;

/// <summary>Computes the progress of a tween for each <see cref="Ease"/>.</summary>
public static class Easing
{
    private const float BackOvershoot = 1.70158f;
    private const float ElasticPeriod = 0.3f;
    private const float Flashes = 3f;

    /// <summary>Returns the fraction of the way that is covered after a fraction of the time.</summary>
    /// <param name="overshoot">How far "back" swings beyond its limits, how wide "elastic" swings, or how often "flash" flashes.</param>
    public static float Evaluate(Ease ease, float time, float? overshoot = null)
    {
        switch (ease)
        {
            case <= Ease.Unset or > Ease.InOutFlash:
                return Evaluate(Ease.OutQuad, time);
            case Ease.Linear:
                return time;
            case Ease.Flash:
                return Flash(time, overshoot);
            case Ease.InFlash or Ease.OutFlash or Ease.InOutFlash:
                return Flash(Evaluate(ease - Ease.InFlash + Ease.InQuad, time), overshoot);
        }

        if (time is <= 0f or >= 1f)
            return time <= 0f ? 0f : 1f;

        // Eases come in groups of three: the shape itself, the shape reversed in time, and both halves joined.
        var (family, direction) = Math.DivRem(ease - Ease.InSine, 3);
        return direction switch
        {
            0 => In(family, time, overshoot),
            1 => 1f - In(family, 1f - time, overshoot),
            _ when time < 0.5f => In(family, time * 2f, Wider(family, overshoot)) / 2f,
            _ => 1f - In(family, 2f - time * 2f, Wider(family, overshoot)) / 2f,
        };
    }

    private static float In(int family, float t, float? overshoot) => family switch
    {
        0 => 1f - MathF.Cos(t * MathF.PI / 2f),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => MathF.Pow(2f, 10f * (t - 1f)),
        6 => 1f - MathF.Sqrt(MathF.Max(0f, 1f - t * t)),
        7 => Elastic(t, overshoot),
        8 => t * t * (t * ((overshoot ?? BackOvershoot) + 1f) - (overshoot ?? BackOvershoot)),
        _ => 1f - Bounce(1f - t),
    };

    /// <summary>
    /// Increases the overshoot of "back" for eases made of two halves. Each half covers half the
    /// way, so it would swing out only half as far.
    /// </summary>
    private static float? Wider(int family, float? overshoot) => family == 8 ? (overshoot ?? BackOvershoot) * 1.525f : overshoot;

    private static float Elastic(float t, float? overshoot)
    {
        var amplitude = MathF.Max(1f, overshoot ?? 1f);
        var shift = ElasticPeriod / MathF.Tau * MathF.Asin(1f / amplitude);
        return -amplitude * MathF.Pow(2f, 10f * (t - 1f)) * MathF.Sin((t - 1f - shift) * MathF.Tau / ElasticPeriod);
    }

    /// <summary>Moves like a ball that falls and comes to rest after three bounces, each half as long as the one before.</summary>
    private static float Bounce(float t)
    {
        const float unit = 1f / 2.75f;
        const float gravity = 1f / (unit * unit);
        if (t < unit)
            return gravity * t * t;

        var (middle, height) = t < 2f * unit ? (1.5f, 0.75f) : t < 2.5f * unit ? (2.25f, 0.9375f) : (2.625f, 0.984375f);
        t -= middle * unit;
        return gravity * t * t + height;
    }

    private static float Flash(float t, float? overshoot)
    {
        var way = t * MathF.Max(1f, MathF.Round(overshoot ?? Flashes)) % 2f;
        return way <= 1f ? way : 2f - way;
    }
}
