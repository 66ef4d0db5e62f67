using Zephra.UI;

namespace Zephra.Creations;

/// <summary>Fetches creations page by page.</summary>
public abstract class BrowserDataProviderUgcBase : IBrowserDataProvider
{
    protected const int PageSize = 50;

    private readonly SimpleLock pageLock = new();
    private string? nextPageId;
    private bool hasReachedEnd;

    public string? ContentType { get; set; }

    public object? ProviderData { get; set; }

    /// <summary>Gives the next page, or null after the last. If a page fails, the next call asks for it again.</summary>
    public async Task<IReadOnlyList<object>?> RequestPage(CancellationToken ct)
    {
        using var held = await pageLock.Hold(ct);
        if (hasReachedEnd)
            return null;

        var page = await GetRequest(nextPageId, ct);
        hasReachedEnd = string.IsNullOrEmpty(page.NextPage) || page.Entries.Count == 0;
        if (!hasReachedEnd)
            nextPageId = page.NextPage;
        return page.Entries.Count > 0 ? [.. page.Entries.Select(UgcRecords.Take)] : null;
    }

    public void Reset()
    {
        (nextPageId, hasReachedEnd) = (null, false);
        (ProviderData as IDisposable)?.Dispose();
    }

    protected abstract Task<EntriesUGCGraphData> GetRequest(string? nextPageId, CancellationToken ct);
}
