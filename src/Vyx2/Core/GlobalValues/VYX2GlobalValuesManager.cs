namespace Vyx2.Core;

/// <summary>Stores shared values in contexts. Values that were stored in the former manager can still be read by their own type.</summary>
public sealed class VYX2GlobalValuesManager(IGlobalValuesManager manager) : IGlobalValuesManager
{
    public TKey? Get<TKey>(object? context = null) =>
        manager.Get<TKey>(context) is { } earlier ? earlier : GlobalValues.Get<TKey>((WendleContext?)context);

    public TResult? Get<TKey, TResult>(object? context = null) => GlobalValues.Get<TKey, TResult>((WendleContext?)context);

    public void Set<TKey>(object? value, object? context = null) => GlobalValues.Set<TKey>(value, (WendleContext?)context);
}
