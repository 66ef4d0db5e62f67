namespace Engine.Tweens;

/// <summary>Changes one value from its present state to a target.</summary>
public sealed class ValueTween<T>(Func<T> get, Action<T> set, T to, float seconds, Blend<T> blend) : Tween
{
    private T from = default!;
    private bool hasFrom;

    public override float Duration { get; } = Math.Max(0f, seconds);

    /// <summary>Starts from the given value instead of the present one. It is set at once, even if the tween has a delay.</summary>
    public ValueTween<T> From(T value)
    {
        from = value;
        hasFrom = true;
        set(value);
        return this;
    }

    protected override void Begin()
    {
        if (!hasFrom)
            from = get();
    }

    protected override void Apply(float progress, bool callbacks) => set(blend(from, to, progress));
}
