namespace Vyx2.Core;

/// <summary>Stores one value for each type. If a context has no value for a type, its parent's value is used.</summary>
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

    /// <summary>Shares the values of another context from now on, so that changes in one context also appear in the other.</summary>
    public WendleContext CloneValues(WendleContext fromOtherContext)
    {
        storedValues = fromOtherContext.storedValues;
        return this;
    }
}
