namespace Vyx2.Core;

/// <summary>Values by type. What a context lacks is looked for in its parent.</summary>
public sealed class WendleContext
{
    private Dictionary<Type, object?> storedValues = [];

    public WendleContext(string contextLabel, bool addToMainContexts)
    {
        Label = contextLabel;
        if (addToMainContexts)
            WendleContexts.Add(this);
    }

    public string Label { get; }

    public WendleContext? ParentContext { get; set; }

    public WendleContext Set<T>(object? value)
    {
        storedValues[typeof(T)] = value;
        return this;
    }

    public T? Get<T>() => Get<T, T>();

    public TResult? Get<TKey, TResult>()
    {
        if (storedValues.TryGetValue(typeof(TKey), out var value))
            return value is null ? default : (TResult)value;

        return ParentContext is null ? default : ParentContext.Get<TKey, TResult>();
    }

    /// <summary>Shares the other context's values from now on: what either sets, both have.</summary>
    public WendleContext CloneValues(WendleContext fromOtherContext)
    {
        storedValues = fromOtherContext.storedValues;
        return this;
    }
}
