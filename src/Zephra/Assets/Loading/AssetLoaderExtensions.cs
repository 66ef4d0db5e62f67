namespace Zephra.Assets;

public static class AssetLoaderExtensions
{
    /// <summary>Gives the result, which is null after a failure. A caller whose token has ended meanwhile gets nothing.</summary>
    /// <exception cref="OperationCanceledException">The token has ended.</exception>
    public static async Task<T?> WaitAsync<T>(this IAssetLoader<T> loader, CancellationToken token)
    {
        var result = await loader;
        token.ThrowIfCancellationRequested();
        return result;
    }
}
