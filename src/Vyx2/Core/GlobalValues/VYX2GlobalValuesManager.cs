namespace Vyx2.Core;

/// <summary>Keeps shared values in contexts. What was set before it took over is still found by its own type.</summary>
public sealed class VYX2GlobalValuesManager(IGlobalValuesManager manager) : IGlobalValuesManager
{
    public TKey? Get<TKey>(object? context = null) =>
        manager.Get<TKey>(context) is { } earlier ? earlier : GlobalValues.Get<TKey>((WendleContext?)context);

    public TResult? Get<TKey, TResult>(object? context = null) => GlobalValues.Get<TKey, TResult>((WendleContext?)context);

    public void Set<TKey>(object? value, object? context = null) => GlobalValues.Set<TKey>(value, (WendleContext?)context);
}
