namespace Zephra.Assets;

/// <summary>The result that a loader waits for, with the shared loads behind it that are released when the loader is disposed.</summary>
internal sealed class CatalogueOperation<T>
{
    private readonly IReadOnlyList<SharedLoad> loads;

    public CatalogueOperation(IReadOnlyList<SharedLoad> loads, Func<object[], T> choose)
        : this(loads, Choose(loads, choose))
    {
    }

    private CatalogueOperation(IReadOnlyList<SharedLoad> loads, Task<T> result) => (this.loads, Result) = (loads, result);

    public Task<T> Result { get; }

    public static CatalogueOperation<T> Missing(object? key) =>
        new([], Task.FromException<T>(new KeyNotFoundException($"There is no {typeof(T).Name} \"{key}\".")));

    /// <summary>Applies a function to the result, on the main thread.</summary>
    public CatalogueOperation<T> Then(Func<T, T> next)
    {
        return new CatalogueOperation<T>(loads, GoOn());

        async Task<T> GoOn() => next(await Result);
    }

    public void Release()
    {
        foreach (var load in loads)
            load.Release();
    }

    private static async Task<T> Choose(IReadOnlyList<SharedLoad> loads, Func<object[], T> choose) =>
        choose(await Task.WhenAll(loads.Select(load => load.Result)));
}
