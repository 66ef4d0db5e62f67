/*
 * Hands out one data handle per combination of provider, content type and input data, and keeps it
 * in the session cache, so that a reopened list finds its loaded pages. Disposing a handle takes
 * it out again.
 */
namespace Zephra.UI;

public sealed class BrowserController(ICacheProvider cacheProvider, IBrowserService browserService) : IBrowserController
{
    private const string Region = "";

    private readonly ICache sessionCache = cacheProvider.SessionCache;

    public IBrowserDataHandle GetDataHandle(string providerId, string? contentType, object? inputProviderData)
    {
        // Input data counts by its text; null leaves that part empty.
        var key = $"{providerId}-{contentType}-{inputProviderData}";
        if (sessionCache.GetValue<BrowserDataHandle>(key, Region) is { } known)
            return known;

        var handle = new BrowserDataHandle(browserService.GetDataProvider(providerId, contentType, inputProviderData), Forget);
        sessionCache.SetValue(key, handle, Region);
        return handle;

        void Forget(BrowserDataHandle disposed)
        {
            // A newer handle may hold the key by now, and must stay.
            if (sessionCache.GetValue<BrowserDataHandle>(key, Region) == disposed)
                sessionCache.RemoveItem(key, Region);
        }
    }
}
