namespace Zephra.Assets;

/// <summary>What a loader waits for, and what it gives back when it is disposed.</summary>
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

    /// <summary>Goes on with the result on the main thread.</summary>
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
