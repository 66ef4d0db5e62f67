/*
 * Ties one request to its operation in the catalogue. The constructor has the strategy create the
 * operation, and Follow awaits it, stores the result and ends the loader, turning an exception
 * into a failed status with a message. Dispose hands the operation back through the strategy, once
 * at most.
 */
namespace Zephra.Assets;

/// <summary>Loads through the catalogue. The load starts in the constructor.</summary>
internal sealed class CatalogAssetLoader<TAsset, TKey> : AAssetLoader<TAsset, TKey>
    where TAsset : class
{
    private readonly Runtime? program = App.Current;
    private readonly ICatalogStrategy<TAsset, TKey> strategy;
    private readonly CatalogueOperation<TAsset> handle;
    private TAsset? result;
    private bool disposed;

    public CatalogAssetLoader(TKey key, ICatalogStrategy<TAsset, TKey> strategy, string callerPath)
        : base(key, callerPath)
    {
        this.strategy = strategy;
        handle = strategy.Create(key);
        _ = Follow();
    }

    /// <summary>
    /// Finalizers run on a thread of the garbage collector, so the report and the release are
    /// posted to the program's loop. They are left out if that program is no longer the current
    /// one.
    /// </summary>
    ~CatalogAssetLoader()
    {
        if (program is not null && program == App.Current)
            program.Loop.Post(ReportAndDispose);
    }

    public override TAsset? Result => result;

    protected override string MyType => "CatalogAssetLoader";

    public override void Dispose()
    {
        if (disposed)
            return;

        disposed = true;
        GC.SuppressFinalize(this);
        strategy.Dispose(handle);
    }

    private async Task Follow()
    {
        var (status, problem) = (AssetLoaderStatus.Succeeded, "");
        try
        {
            result = await handle.Result;
        }
        catch (Exception e)
        {
            (status, problem) = (AssetLoaderStatus.Failed, $"Loading \"{Key}\":\n{e.Message}");
        }

        // A loader disposed while loading never ends: IsDone stays false and no handler is called.
        if (!disposed)
            End(status, problem);
    }

    private void ReportAndDispose()
    {
        var message = $"{this} wasn't disposed!. This will cause memory leaks!!";
        try
        {
            Report.Error(message, $"Asset: {Key}");
        }
        catch (Exception)
        {
            Log.Error(message);
        }

        Dispose();
    }
}
