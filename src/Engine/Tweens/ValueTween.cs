namespace Engine.Tweens;

/// <summary>Brings one value from where it is to where it shall be.</summary>
public sealed class ValueTween<T>(Func<T> get, Action<T> set, T to, float seconds, Blend<T> blend) : Tween
{
    private T from = default!;
    private bool hasFrom;

    public override float Duration { get; } = Math.Max(0f, seconds);

    /// <summary>Starts from a value, which shows at once, whatever the delay.</summary>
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
