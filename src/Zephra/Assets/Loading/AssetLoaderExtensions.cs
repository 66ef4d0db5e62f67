namespace Zephra.Assets;

public static class AssetLoaderExtensions
{
    /// <summary>Waits for the result, which is null after a failure.</summary>
    /// <exception cref="OperationCanceledException">The token was cancelled before the load ended.</exception>
    public static async Task<T?> WaitAsync<T>(this IAssetLoader<T> loader, CancellationToken token)
    {
        var result = await loader;
        token.ThrowIfCancellationRequested();
        return result;
    }
}
